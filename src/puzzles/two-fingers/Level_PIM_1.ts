import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Face } from '../../kit/face';
import { pick } from '../../kit/pick';
import { hush, remark } from '../../kit/remark';
import { type Gesture, LevelBase, TOUCH_TYPE } from '../../shell/levels';
import { clamp, type Node, type Point, Sprite, sprite, stage, type Touch } from '../../stage';

/** A target that is wider can be hit. */
const HITTABLE = 220;
const LARGEST = 750;
/** The finger goes down by more than the first and less than the second to draw the bow. */
const DRAWN = [100, 180] as const;
/** Where the arrow is on the bow. */
const REST = 300;
const BACK = 200;
const STEP = 0.0166667;

/** Steps in the air, the way to one side, and the way up. */
const straight = { steps: 16, drift: 110, rise: 400 };
const astray = { steps: 28, drift: 660, rise: 1200 };

const excuses = ['嘻嘻，没射中！', '我这么小，你射不中！', '又飞走啦！'];

/** No arrow hits a target that small. But two fingers make it larger. */
export class Level_PIM_1 extends LevelBase<{
  bow: Node;
  target: Node;
  face: Node;
  winImg: Node;
  /** Fingers that want something of the target are heard around it, too. */
  around: Node;
}> {
  private currArrow: Node | null = null;
  private canBow = false;
  protected override readonly glad = [this.given.target];

  override onLoad(): void {
    const { around, bow, target } = this.given;
    this.RegisterTouchMove(bow, this.OnTouchBow, () => this.OnReleaseBow(), {
      lose: () => this.slacken(),
    });
    this.RegisterTouchMove(around, this.OnTouchTarget, undefined, { fingers: 2 });
    const start = ({ all }: Touch) => {
      if (all.length > 1 || this.verdict) return;
      this.swell();
      remark(target, '一根手指拉不大我！');
    };
    around.onTouch({ start }, this);
    this.AddArrow();
  }

  private get face(): Face {
    return this.given.face.need(Face);
  }

  AddArrow(): void {
    const arrow = sprite('tricks/longbow-arrow', { y: REST });
    this.given.bow.append(arrow);
    this.currArrow = arrow;
  }

  /** One finger gets half an answer: it swells, and sinks back. */
  private swell(): void {
    const { target } = this.given;
    target.stopTweens();
    target
      .tween()
      .to(0.12, { scaleX: 1.25, scaleY: 1.25 }, 'quadOut')
      .to(0.35, { scaleX: 1, scaleY: 1 }, 'backOut');
  }

  private readonly OnTouchTarget: Gesture = (kind, _offset, change) => {
    const { target } = this.given;
    if (kind !== TOUCH_TYPE.DOUBLE_ZOOM || this.verdict || target.width > LARGEST) return;
    hush(this.node);
    target.width *= 1 + change.x;
    target.height *= 1 + change.x;
    this.face.look = target.width > HITTABLE ? 'wow' : 'calm';
  };

  private readonly OnTouchBow: Gesture = (kind, offset) => {
    const { bow } = this.given;
    if (kind !== TOUCH_TYPE.SINGLE || !this.currArrow || this.verdict) return;
    const pull = -offset.y;
    if (!this.canBow) this.currArrow.y = REST - clamp(pull, 0, DRAWN[0]) * 0.4;
    if (this.canBow || pull <= DRAWN[0] || pull >= DRAWN[1]) return;
    this.canBow = true;
    soundManager.playSound('lagong');
    this.show(bow, 'tricks/longbow-drawn');
    this.currArrow.y = BACK;
  };

  private show(bow: Node, picture: 'tricks/longbow' | 'tricks/longbow-drawn'): void {
    const shown = bow.getBelow(Sprite);
    if (shown) shown.picture = picture;
  }

  OnReleaseBow(): void {
    const arrow = this.currArrow;
    if (!arrow || this.verdict) return;
    if (!this.canBow) {
      arrow.tween().to(0.15, { y: REST }, 'backOut');
      return;
    }
    soundManager.playSound('shejian');
    this.show(this.given.bow, 'tricks/longbow');
    this.Shoot(arrow);
  }

  /** Nobody has drawn it. */
  private slacken(): void {
    this.canBow = false;
    this.show(this.given.bow, 'tricks/longbow');
    if (this.currArrow) this.currArrow.y = REST;
  }

  private get isHittable(): boolean {
    return this.given.target.width > HITTABLE;
  }

  async Shoot(arrow: Node): Promise<void> {
    this.canBow = false;
    this.AddArrow();
    const hits = this.isHittable;
    if (hits) this.conclude('won');
    const { drift, rise, steps } = hits ? straight : astray;
    const side = stage.random() > 0.5 ? -drift : drift;
    let step = 0;
    const lean = () => {
      arrow.angle = (-0.5 * Math.atan((side * step++) / (steps * rise)) * 180) / Math.PI;
    };
    lean();
    this.every(0, lean, { times: steps });
    await arrow
      .tween()
      .together(
        (up) => up.by(STEP * steps, { y: rise }),
        (aside) => aside.by(STEP * steps, { x: side }, 'quadIn'),
      )
      .end();
    if (!hits) this.tease();
    await this.wait(0.5);
    if (hits) this.hit();
    else arrow.destroy();
  }

  private tease(): void {
    const { target } = this.given;
    this.face.look = 'sly';
    soundManager.playSound('giggle');
    remark(target, pick(excuses));
    this.swell();
  }

  private hit(): void {
    const { target, winImg } = this.given;
    this.face.look = 'dizzy';
    target.tween().to(0.05, { angle: 5 }).to(0.08, { angle: -4 }).to(0.08, { angle: 0 });
    winImg.active = true;
    popIn(winImg);
    this.Win();
  }

  override Win(position?: Point): void {
    this.canBow = false;
    for (const node of [this.given.bow, this.given.around]) this.OffTouchMove(node);
    super.Win(position);
  }
}
