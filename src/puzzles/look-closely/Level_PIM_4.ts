import { soundManager } from '../../framework/soundManager';
import { Face } from '../../kit/face';
import { remark } from '../../kit/remark';
import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { clamp, direction, type Node } from '../../stage';

/** The only one that grows. */
const winIndex = 1;
/** So far to the right the sun must go in one go. */
const FAR = 80;
/** Share of its way that the flower turns in a step. */
const TURN = 0.03;
const EDGE = 330;

/** What a sunflower does that is none. */
const excuses = ['我是纸做的！', '', '我是塑料的！', '我是画上去的！'];

/** Sunflowers look alike. But only a real one follows the sun. */
export class Level_PIM_4 extends LevelBase<{
  sunNode: Node;
  /** The flowers. */
  follower: Node;
}> {
  private canClick = false;
  protected override readonly glad = this.given.follower.children;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { follower, sunNode } = this.given;
    for (const [i, flower] of follower.children.entries()) {
      flower.onTouch({ start: () => this.ClickFollower(flower, i) }, this);
      this.headOf(flower).angle = this.towardsSun(flower);
    }
    this.RegisterTouchMove(sunNode, this.SunMove);
    return super.Init(levelInfo);
  }

  private headOf(flower: Node): Node {
    return flower.child('head') ?? flower;
  }

  private towardsSun(flower: Node): number {
    return direction(flower.position, this.given.sunNode.position) - 90;
  }

  private readonly SunMove: Gesture = (kind, offset, delta) => {
    if (kind !== TOUCH_TYPE.SINGLE || this.hadEnd) return;
    const { sunNode } = this.given;
    sunNode.x = clamp(sunNode.x + delta.x, -EDGE, EDGE);
    if (offset.x > FAR) this.canClick = true;
  };

  override update(): void {
    const flower = this.given.follower.children[winIndex];
    const head = this.headOf(flower);
    head.angle += (this.towardsSun(flower) - head.angle) * TURN;
  }

  ClickFollower(flower: Node, i: number): void {
    if (this.hadEnd) return;
    const { x, y } = flower;
    if (this.canClick && i === winIndex) {
      const face = flower.getBelow(Face);
      if (face) face.look = 'happy';
      this.Win({ x, y: y + 230 });
      return;
    }
    soundManager.playSound('giggle');
    const words = this.canClick ? excuses[i] : '太阳都没动，\n怎么看得出来？';
    remark(this.node, words, { x, y: y + 150 });
    this.ShowWrong({ x, y }, { x, y: y + 150 });
  }
}
