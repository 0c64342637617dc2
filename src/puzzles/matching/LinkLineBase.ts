import { soundManager } from '../../framework/soundManager';
import { hearFinger } from '../../kit/board';
import { drawnLine } from '../../kit/line';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { Drawing, distance, Node, type Point } from '../../stage';

/** How far from its middle something still hears a finger. */
const cellRadius = 100;

/** Everything on the left belongs to something on the right. Judged as soon as all have a line. */
export class LinkLineBase extends LevelBase<{
  leftRoot: Node;
  rightRoot: Node;
  /** What belongs to each thing on the left, by its place on the right. */
  correctAnswer: readonly number[];
  lines: Node;
}> {
  private readonly savedAnswer: number[] = this.given.correctAnswer.map(() => -1);
  private left = -1;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    hearFinger(this.node, this, 20, {
      start: (at) => this.OnDragStart(at),
      follow: (at) => this.draw(at),
      lift: (at) => this.OnEnd(at),
      lose: () => {
        this.left = -1;
        this.draw();
      },
    });
    return page;
  }

  private placeOf(thing: Node): Point {
    return this.node.toLocal(thing.worldPosition);
  }

  /** The last of those that a finger means. */
  private thingAt(root: Node, at: Point): number {
    const isMeant = (thing: Node) => distance(this.placeOf(thing), at) < cellRadius;
    return root.children.map(isMeant).lastIndexOf(true);
  }

  private OnDragStart(at: Point): void {
    this.left = this.hadEnd ? -1 : this.thingAt(this.given.leftRoot, at);
    if (this.left >= 0) this.savedAnswer[this.left] = -1;
    this.draw();
  }

  private draw(finger?: Point): void {
    const { leftRoot, rightRoot, lines } = this.given;
    const drawn = lines.need(Drawing).clear();
    this.savedAnswer.forEach((right, left) => {
      const to = left === this.left ? finger : rightRoot.children[right];
      if (!to) return;
      const end = to instanceof Node ? this.placeOf(to) : to;
      drawn.draw(...drawnLine([this.placeOf(leftRoot.children[left]), end]));
    });
  }

  private OnEnd(at: Point): void {
    const { left, savedAnswer } = this;
    this.left = -1;
    if (left < 0 || this.hadEnd) return;
    savedAnswer[left] = this.thingAt(this.given.rightRoot, at);
    this.draw();
    if (savedAnswer[left] < 0) return;
    soundManager.playSound('luozi');
    if (!savedAnswer.includes(-1)) this.judge();
  }

  private judge(): void {
    const { leftRoot, correctAnswer } = this.given;
    const wrong = leftRoot.children.filter((_, i) => this.savedAnswer[i] !== correctAnswer[i]);
    if (wrong.length > 0) this.Lose(...wrong);
    else this.Win();
  }
}
