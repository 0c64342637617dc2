import { soundManager } from '../../framework/soundManager';
import { wriggle } from '../../kit/hop';
import { LevelBase, TOUCH_TYPE } from '../../shell/levels';
import { Button, type Node, type PictureName, type Point, plus, Sprite, times } from '../../stage';

/** Above the lower edge of the background the ring leaves the hand. */
const LINE = 180;
const FASTEST_DROP = 9;
/** What is at least so fast is thrown with all strength. */
const STRONG = 35;
const STRONGEST = 90;
const SLOWING = 0.9;
const DROP = 0.15;
/** The share of the ring that must lie over the chick, in width and in height. */
const COVERED = 0.3;

/** A ring is thrown over a chick. There is none yet, but there is an egg. */
export class Level_DU_TQ extends LevelBase<{
  ndRing: Node;
  ndEgg: Node;
  sfEgg: readonly PictureName[];
  speedCoefficient: number;
}> {
  /** Px a step. */
  private ringSpeed: Point = { x: 0, y: 0 };
  private isRingFly = false;
  private eggIsChook = false;
  private eggClickSum = 0;
  private ringMaxYSpeed = 0;

  override onLoad(): void {
    const { ndRing } = this.given;
    const home = ndRing.position;
    this.RegisterTouchMove(
      ndRing,
      (kind, _, delta) => this.ringMove(kind, delta),
      () => this.ringEnd(),
      { lose: () => this.putBack(home) },
    );
  }

  private ringMove(kind: TOUCH_TYPE, delta: Point): void {
    if (kind !== TOUCH_TYPE.SINGLE || this.isRingFly) return;
    const { ndRing, speedCoefficient } = this.given;
    ndRing.position = plus(ndRing, delta);
    this.ringSpeed = times(delta, speedCoefficient);
    this.ringMaxYSpeed = Math.min(delta.y, FASTEST_DROP);
    if (this.ringSpeed.y >= STRONG) this.ringSpeed.y = STRONGEST;
    const bgDM = this.node.child('bgDM');
    if (bgDM && ndRing.y >= bgDM.y - bgDM.height / 2 + LINE) this.ringEnd();
  }

  private putBack(home: Point): void {
    if (!this.isRingFly) this.given.ndRing.position = home;
  }

  private ringEnd(): void {
    if (this.isRingFly) return;
    this.isRingFly = true;
    soundManager.playSound('swing');
    this.OffTouchMove(this.given.ndRing);
  }

  override update(): void {
    if (!this.isRingFly || this.hadEnd) return;
    const { ndRing } = this.given;
    ndRing.position = plus(ndRing, this.ringSpeed);
    this.ringSpeed = times(this.ringSpeed, SLOWING);
    if (Math.abs(this.ringSpeed.y) > 1) return;
    this.isRingFly = false;
    this.ringSpeed = { x: 0, y: 0 };
    const by = -0.1;
    ndRing
      .tween()
      .by(DROP, { y: -15 * this.ringMaxYSpeed, scaleX: by, scaleY: by })
      .call(() => this.judge());
  }

  private judge(): void {
    const { ndRing, ndEgg } = this.given;
    const [ring, egg] = [ndRing.box, ndEgg.box];
    const width = Math.min(ring.x + ring.width, egg.x + egg.width) - Math.max(ring.x, egg.x);
    const height = Math.min(ring.y + ring.height, egg.y + egg.height) - Math.max(ring.y, egg.y);
    const isOver = width >= COVERED * ring.width && height >= COVERED * ring.height;
    if (this.eggIsChook && isOver) this.Win(ndRing.position);
    else this.Lose(isOver ? ndEgg : ndRing);
  }

  OnBtnEgg(): void {
    const { ndEgg, sfEgg } = this.given;
    soundManager.playSound('crack');
    wriggle(ndEgg);
    if (++this.eggClickSum !== 3) return;
    ndEgg.need(Button).interactable = false;
    sfEgg.forEach((picture, i) => {
      this.after(0.1 * i, () => {
        const look = ndEgg.find('picture')?.need(Sprite);
        if (look) look.picture = picture;
        this.eggIsChook = i === sfEgg.length - 1;
      });
    });
  }
}
