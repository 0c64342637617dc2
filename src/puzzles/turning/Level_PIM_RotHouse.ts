import { invite, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Face } from '../../kit/face';
import { remark } from '../../kit/remark';
import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { distance, Label, type Node, plus, shortWay, type Touch, turned } from '../../stage';

/** Degrees in a step. From where the pony begins, no step ends upright. */
const SPIN = 20;
/** Degrees for each px that a finger goes up or down. On the rim it takes the pony along instead. */
const BY_HAND = 0.4;
/** So many degrees from upright it stands. */
const UPRIGHT = 6;
/** The wheel clicks whenever it has been turned by so much. */
const NOTCH = 15;
/** So far from the handle's way a finger is still on the rim. */
const RIM = 75;

function complaint(angle: number): string {
  const lean = Math.abs(shortWay(angle));
  if (lean > 120) return '救命，我倒过来啦！';
  return lean > 45 ? '哎哟，我躺着呢！' : '还歪着呢！';
}

/** A pony spins too fast for anybody's finger. But whoever pauses it has all the time to turn it. */
export class Level_PIM_RotHouse extends LevelBase<{
  horse: Node;
  face: Node;
  button: Node;
  btnLabel: Node;
  /** Goes round the rim with the pony, and is there while he rests. */
  handle: Node;
  /** Carries the handle around the wheel's middle. */
  crank: Node;
}> {
  private paused = false;
  protected override readonly glad = [this.given.horse];

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.RegisterTouchMove(this.node, this.OnMoveHourse, () => this.OnReleaseHourse());
    return super.Init(levelInfo);
  }

  override update(): void {
    if (!this.paused && !this.hadEnd) this.given.horse.angle -= SPIN;
  }

  private get isUpright(): boolean {
    return Math.abs(shortWay(this.given.horse.angle)) < UPRIGHT;
  }

  private readonly OnMoveHourse: Gesture = (kind, _offset, delta, _node, touch) => {
    if (kind !== TOUCH_TYPE.SINGLE || !this.paused || this.hadEnd) return;
    const { crank, horse } = this.given;
    const notch = Math.floor(horse.angle / NOTCH);
    const way = this.isOnRim(touch) ? touch.turnedIn(crank) : BY_HAND * delta.y;
    crank.stopTweens();
    crank.angle += way;
    horse.angle += way;
    if (Math.floor(horse.angle / NOTCH) !== notch) soundManager.playSound('step');
    this.face.look = this.isUpright ? 'happy' : 'sad';
  };

  /** Wherever it goes from there. */
  private isOnRim(touch: Touch): boolean {
    const { crank, handle } = this.given;
    return Math.abs(distance(crank, touch.startIn(this.node)) - handle.x) < RIM;
  }

  private get face(): Face {
    return this.given.face.need(Face);
  }

  OnReleaseHourse(): void {
    if (this.hadEnd) return;
    if (this.isUpright) this.stand();
    // Nobody holds a spinning pony: there is a button for that.
    else if (!this.paused) invite(this.given.button);
    else {
      this.complain();
      this.offerHandle();
    }
  }

  private complain(): void {
    const { horse } = this.given;
    remark(this.node, complaint(horse.angle), { x: 0, y: horse.y + 250 });
  }

  OnBtnPause(): void {
    if (this.hadEnd) return;
    const { btnLabel, button, crank, handle, horse } = this.given;
    this.paused = !this.paused;
    btnLabel.need(Label).text = this.paused ? '开始' : '暂停';
    invite(button, false);
    handle.active = this.paused;
    if (this.isUpright) this.stand();
    else if (this.paused) {
      this.face.look = 'dizzy';
      this.complain();
      // The cross hides neither the pony nor its words.
      const around = [0, 60, 120, 180, 240, 300].map((turn) => turned({ x: 0, y: 170 }, turn));
      around.push(...[-150, 0, 150].map((x) => ({ x, y: 250 })));
      this.ShowWrong(...around.map((way) => plus(horse.position, way)));
      crank.angle = 0;
      popIn(handle);
      this.offerHandle();
    } else this.face.look = 'dizzy';
  }

  /** It goes to and fro, as the hand may. */
  private offerHandle(): void {
    const { crank } = this.given;
    crank.stopTweens();
    const { angle } = crank;
    crank
      .tween()
      .wait(0.5)
      .to(0.35, { angle: angle + 9 }, 'sineInOut')
      .to(0.7, { angle: angle - 9 }, 'sineInOut')
      .to(0.35, { angle }, 'sineInOut')
      .forever();
  }

  private stand(): void {
    const { button, handle, horse } = this.given;
    handle.active = false;
    button.active = false;
    // What was said of the last try would hide it.
    for (const name of ['remark', 'cross']) this.node.child(name)?.destroy();
    this.face.look = 'happy';
    soundManager.playSound('normalMode/whinny');
    const angle = horse.angle - shortWay(horse.angle);
    const { y } = horse;
    horse
      .tween()
      .to(0.15, { angle }, 'backOut')
      .to(0.18, { y: y + 50 }, 'quadOut')
      .to(0.18, { y }, 'quadIn')
      .to(0.14, { y: y + 26 }, 'quadOut')
      .to(0.14, { y }, 'quadIn');
    this.Win(this.node.toLocal(button.worldPosition));
  }
}
