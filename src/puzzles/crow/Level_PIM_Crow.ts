import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { drawnLine } from '../../kit/line';
import { remark } from '../../kit/remark';
import { shake } from '../../kit/shake';
import { think } from '../../kit/thought';
import {
  type Culprit,
  type Gesture,
  LevelBase,
  type LevelInfo,
  TOUCH_TYPE,
} from '../../shell/levels';
import { Drawing, length, type Node, type Point, type Touch } from '../../stage';
import type { Pose } from './crow';
import { Fish } from './Fish';

/** How much larger than far away it looks while it drinks from the river: nobody should miss that. */
const NEARER = 1.8;
/** There the tick hides nothing any more. */
const WHERE_IT_STOOD = { x: 215, y: -300 };

/** A swipe to the river goes so far, and neither to the right nor down. */
const FAR = 200;
const isToRiver = (way: Point): boolean => way.x < 30 && way.y > -40 && length(way) > FAR;

/** The first stone comes to rest in the last place. */
const stonePoses: readonly Point[] = [
  { x: 23, y: -322 },
  { x: 3, y: -320 },
  { x: -9, y: -329 },
  { x: -19, y: -322 },
];
/** By how much a stone lifts the water. */
const RISE = 10;
const GREY = 0x646464;

/** Everybody knows the fable with the stones. But there is a river behind. */
export class Level_PIM_Crow extends LevelBase<{
  crow: Node;
  bottle: Node;
  liushui: Node;
  rock: Node;
  stoneRoot: Node;
  sky: Node;
  ground: Node;
  mask: Node;
  moon: Node;
  sun: Node;
  tree: Node;
  shuzhi: Node;
  /** Where the water is that nobody thinks of. */
  river: Node;
  /** The way that the finger shows the crow. */
  line: Node;
}> {
  /** How it ends, before the result. */
  private clickFun?: () => Promise<unknown>;
  private canWin = false;
  private stoneCount = this.given.stoneRoot.children.length;
  private touchTreeCount = 3;
  private readonly way: Point[] = [];
  protected override readonly glad = [this.given.crow];

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { crow, line, river, rock, stoneRoot, sun, tree } = this.given;
    for (const stone of stoneRoot.children)
      this.touched(stone).then(() => this.OnTouchStone(stone));
    this.touched(sun).then(() => this.OnTouchSun());
    this.touched(rock).then(() => this.OnTouchRock());
    tree.onTouch({ start: () => this.OnTouchTree() }, this);
    river.onTouch({ start: (touch) => this.splash(touch) }, this);
    this.RegisterTouchMove(crow, this.OnDragCrow, () => this.OnReleaseCrow(), {
      lose: () => this.way.splice(0),
    });
    line.need(Drawing).draw(...drawnLine(this.way));
    return super.Init(levelInfo);
  }

  private get nodeList(): Node[] {
    const { crow, river, rock, stoneRoot, sun, tree } = this.given;
    return [crow, rock, sun, ...stoneRoot.children, tree, river];
  }

  ShowCrow(name: Pose): void {
    const { crow } = this.given;
    // It drinks with its beak behind the glass.
    crow.order = name === 'Drink' ? 1 : 3;
    for (const pose of crow.children) {
      pose.stopTweens();
      if (pose.name === name) {
        Object.assign(pose, { active: true, opacity: 0 });
        pose.tween().to(0.1, { opacity: 255 });
      } else if (pose.active)
        pose
          .tween()
          .to(0.1, { opacity: 0 })
          .call(() => {
            pose.active = false;
          });
    }
  }

  private readonly OnDragCrow: Gesture = (kind, offset, _delta, _node, touch) => {
    if (kind === TOUCH_TYPE.DOUBLE_ZOOM) return;
    this.canWin = isToRiver(offset);
    if (this.way.length === 0) this.way.push(touch.startIn(this.node));
    this.way.push(...touch.pathIn(this.node));
    this.given.line.need(Drawing).changed();
  };

  OnReleaseCrow(): void {
    this.given.line.tween().to(0.4, { opacity: 0 });
    if (!this.canWin) {
      this.fail(() => this.drinkFromBottle(), this.given.bottle);
      return;
    }
    if (!this.conclude('won')) return;
    this.clickFun = async () => {
      const { crow } = this.given;
      this.ShowCrow('FlyBack');
      soundManager.playSound('normalMode/caw');
      await this.fly({ x: 110, y: -90 }, 1.5, 0.3);
      await this.wait(0.1);
      this.ShowCrow('DrinkBack');
      soundManager.playSound('normalMode/gulp');
      crow
        .child('DrinkBack')
        ?.tween()
        .to(0.15, { scaleX: NEARER, scaleY: 0.85 * NEARER })
        .to(0.15, { scaleY: 1.05 * NEARER })
        .repeat(7);
      await this.wait(0.5);
    };
    this.Win(WHERE_IT_STOOD);
  }

  private fly(place: Point, seconds: number, scale = 1): Promise<void> {
    const { crow } = this.given;
    const easing = scale < 1 ? 'cubicIn' : 'quadInOut';
    crow.stopTweens();
    return crow
      .tween()
      .to(seconds, { ...place, scaleX: scale, scaleY: scale }, easing)
      .end();
  }

  private async flyToBottle(): Promise<void> {
    const { x, y } = this.given.bottle;
    this.ShowCrow('FlyCe');
    await this.fly({ x, y: y + 200 }, 0.4);
  }

  /** However many stones there are: its beak is too short. */
  private async drinkFromBottle(): Promise<void> {
    await this.flyToBottle();
    this.ShowCrow('Drink');
    this.say('够不着！\n嘴还差一截！');
    await this.wait(1);
  }

  private say(words: string): void {
    const { crow } = this.given;
    soundManager.playSound('normalMode/caw');
    remark(this.node, words, { x: Math.min(crow.x, 130), y: crow.y + 175 }, 2.4);
  }

  private fail(show: () => Promise<unknown>, ...culprits: Culprit[]): void {
    if (!this.conclude('lost')) return;
    this.clickFun = show;
    this.Lose(...culprits);
  }

  OnTouchStone(stone: Node): void {
    const { bottle } = this.given;
    const rest = stonePoses[this.stoneCount - 1];
    const water = bottle.find('Water');
    soundManager.playSound('luozi');
    stone
      .tween()
      .to(
        0.2,
        { x: bottle.x, y: bottle.y + 1.1 * bottle.height, scaleX: 0.6, scaleY: 0.6 },
        'quadOut',
      )
      .wait(0.2)
      .to(0.2, { ...rest, scaleX: 0.52, scaleY: 0.52 }, 'quadIn')
      .call(() => {
        soundManager.playSound('normalMode/plop');
        water?.tween().by(0.15, { y: RISE }, 'backOut');
        this.stoneCount--;
        if (this.stoneCount === 0) this.fail(() => this.drinkFromBottle(), bottle);
      });
  }

  OnTouchSun(): void {
    const { crow, ground, mask, moon, sky, sun } = this.given;
    this.fail(async () => {
      sun.tween().by(1.5, { y: -300 });
      moon.tween().by(1.5, { y: 300, opacity: 255 });
      mask.tween().to(1.5, { opacity: 150 });
      ground.tween().to(1.5, { color: GREY });
      await sky.tween().to(1.5, { color: GREY }).end();
      await this.wait(0.8);
      this.ShowCrow('Dream');
      think(crow, 'things/drop');
      await this.wait(2);
    }, crow);
  }

  OnTouchRock(): void {
    const { bottle, liushui, rock } = this.given;
    this.fail(async () => {
      this.fly({ x: 262, y: -250 }, 0.3).then(() => this.ShowCrow('Nu'));
      const goal = { x: bottle.x + 50, y: bottle.y, angle: 540 };
      await rock.tween().to(0.2, goal).end();
      soundManager.playSound('rockDrop');
      rock.tween().to(0.3, { x: goal.x + 60, y: -330 }, 'bounceOut');
      bottle.find('Water')?.tween().to(0.2, { opacity: 0 });
      liushui.tween().to(0.2, { opacity: 255 });
      await bottle.tween().by(0.2, { angle: 90, y: -50 }).end();
      soundManager.playSound('splash');
      this.say('我的水！');
      await this.wait(1);
    }, rock);
  }

  OnTouchTree(): void {
    const { bottle, shuzhi, tree } = this.given;
    this.touchTreeCount--;
    soundManager.playSound('creak');
    shake(tree);
    if (this.touchTreeCount > 0) {
      shake(shuzhi);
      return;
    }
    this.fail(async () => {
      await this.wait(0.1);
      await shuzhi.tween().by(0.3, { y: -350, angle: 8 }, 'quadIn').end();
      soundManager.playSound('lineDrop');
      invite(shuzhi);
      await this.touched(shuzhi);
      invite(shuzhi, false);
      await shuzhi.tween().to(0.3, { x: 0, y: -250, angle: 0 }).end();
      await this.wait(0.2);
      await this.flyToBottle();
      this.ShowCrow('DrinkBack');
      this.say('树枝又不是吸管！');
      await this.wait(1);
    }, bottle);
  }

  /** Resolves with the first touch. */
  private touched(node: Node): Promise<void> {
    return new Promise((resolve) => {
      const start = () => {
        stop();
        resolve();
      };
      const stop = node.onTouch({ start }, this);
    });
  }

  /** Who touches the river is close. */
  private splash(touch: Touch): void {
    const { river } = this.given;
    soundManager.playSound('splash');
    river.getBelow(Fish)?.leap(touch.in(river).x);
  }

  private async finish(result: () => void): Promise<void> {
    for (const node of this.nodeList) this.OffTouchMove(node);
    await this.clickFun?.();
    result();
  }

  override Win(position?: Point): void {
    this.finish(() => super.Win(position));
  }

  override Lose(...culprits: Culprit[]): void {
    this.finish(() => super.Lose(...culprits, ...this.toBeSeen));
  }

  /** The crow and its words: the cross leaves them in sight. */
  private get toBeSeen(): Point[] {
    const { crow } = this.given;
    const words = this.node.child('remark');
    const spots = words ? [crow, words] : [crow];
    return spots.flatMap(({ x, y }) => [-70, 70].map((side) => ({ x: x + side, y })));
  }
}
