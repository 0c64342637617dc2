import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Face } from '../../kit/face';
import { hush, remark } from '../../kit/remark';
import { type Gesture, LevelBase, TOUCH_TYPE } from '../../shell/levels';
import { clamp, type Node, plus, type Touch } from '../../stage';

/** So far the fingers are one above the other when it opens. */
const APART = 300;
/** There the tick hides neither doll nor gem. */
const BESIDE = { x: 235, y: -400 };
/** So high is its middle while it stands on the table. */
export const STANDS = -30;
/** By how much the upper half is lifted then. */
const LIFT = 250;

/** Something rattles in a doll. Two fingers pull it open, one above the other. */
export class Level_REM_6 extends LevelBase<{
  Matrioska: Node;
  MatrioskaUp: Node;
  face: Node;
  Diamond: Node;
  shadow: Node;
  /** Fingers are heard around the doll, too. */
  around: Node;
}> {
  private isOpen = false;
  private rattles = 0;

  override onLoad(): void {
    const { around } = this.given;
    this.RegisterTouchMove(around, this.MatrioskaMoveFun, () => this.shut(), { fingers: 2 });
    around.onTouch({ start: ({ all }) => all.length === 1 && this.rattle() }, this);
  }

  /** One finger gets half an answer: there is something inside, and later, what is missing. */
  private rattle(): void {
    if (this.isOpen) return;
    const { Matrioska } = this.given;
    soundManager.playSound('rattle');
    Matrioska.stopTweens();
    Matrioska.tween()
      .to(0.05, { angle: 4 })
      .to(0.1, { angle: -4 })
      .to(0.1, { angle: 3 })
      .to(0.06, { angle: 0 });
    this.rattles++;
    const isClue = this.rattles % 3 === 0;
    const words = isClue ? '一根手指掰不开！' : '叮当！';
    remark(Matrioska, words, {}, isClue ? 1.8 : 0.8);
  }

  private readonly MatrioskaMoveFun: Gesture = (kind, _offset, delta, _node, touch) => {
    if (this.isOpen) return;
    const { Matrioska, MatrioskaUp, shadow } = this.given;
    if (kind !== TOUCH_TYPE.DOUBLE_ZOOM) {
      const { x, y } = plus(Matrioska.position, delta);
      Matrioska.position = { x: clamp(x, -190, 190), y: clamp(y, -200, 200) };
      shadow.x = Matrioska.x;
      return;
    }
    const gap = apart(touch);
    MatrioskaUp.y = clamp(gap / APART, 0, 1) * 26;
    this.given.face.need(Face).look = 'wow';
    if (gap > APART) this.GameWinAni();
  };

  /** Who lets go too early finds it shut again, and back on the table. */
  private shut(): void {
    if (this.isOpen) return;
    this.given.MatrioskaUp.tween().to(0.15, { y: 0 }, 'backOut');
    this.setDown();
  }

  private setDown(): void {
    this.given.Matrioska.tween().to(0.25, { y: STANDS }, 'quadIn');
  }

  async GameWinAni(): Promise<void> {
    const { Diamond, Matrioska, MatrioskaUp, around } = this.given;
    this.isOpen = true;
    hush(Matrioska);
    this.OffTouchMove(around);
    soundManager.playSound('kaigai');
    MatrioskaUp.stopTweens();
    // Else its head would disappear under the title.
    this.setDown();
    Diamond.tween().to(0.3, { y: 84 }, 'backOut');
    await MatrioskaUp.tween().to(0.3, { y: LIFT }, 'quadOut').end();
    this.given.face.need(Face).look = 'happy';
    Diamond.moveTo(this.node, { keepPlace: true });
    Diamond.onTouch({ start: () => this.DiamondClick() }, this);
    invite(Diamond);
  }

  DiamondClick(): void {
    const { Diamond } = this.given;
    this.OffTouchMove(Diamond);
    invite(Diamond, false);
    this.Win(BESIDE);
  }
}

/** How far one of two fingers is above the other. */
function apart({ all }: Touch): number {
  const [first, second] = all;
  return second ? Math.abs(first.at.y - second.at.y) : 0;
}
