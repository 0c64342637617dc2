import { glossyLine, type Ink } from '../../kit/line';
import { MazePan } from '../../kit/pen';
import { between, Component, Drawing, distance, type Node, type Point } from '../../stage';

/** The finger is followed in steps of this size. */
export const GRAIN = 8;
/** Between two points of a drawn way. */
const SPACING = 20;

/** Walks the way that his pen has drawn for him. */
export class Walker extends Component<{ pan: Node; draw: Node; target: Node; ink: Ink }> {
  /** Evenly spaced, however fast the pen went. */
  walkPath: Point[] = [];
  private originPoint!: Point;

  override onLoad(): void {
    this.originPoint = this.given.pan.position;
  }

  /** Leads the pen to the finger, or as near as walls let it. */
  lead(finger: Point): void {
    const { pan, draw, ink } = this.given;
    if (!pan.need(MazePan).Slide(finger)) return;
    let last = this.walkPath.at(-1) ?? this.originPoint;
    for (let far = distance(last, pan.position); far >= SPACING; far -= SPACING) {
      last = between(last, pan.position, SPACING / far);
      this.walkPath.push(last);
    }
    const line = [this.originPoint, ...this.walkPath, pan.position];
    draw
      .need(Drawing)
      .clear()
      .draw(...glossyLine(line, ink, [22, 14, 4]));
  }

  /** Walks from point to point, each within `pace` seconds. Hears of each arrival and of the end. */
  walk(pace: number, arrive: () => void, end: () => void): void {
    const tween = this.node.tween().tagged('walk');
    for (const point of this.walkPath) tween.to(pace, point).call(arrive);
    tween.call(end);
  }

  halt(): void {
    this.node.stopTweens('walk');
  }

  isNear({ position }: Node, reach: number): boolean {
    return distance(this.node.position, position) < reach;
  }

  /** Back to where he came from, with nothing drawn. */
  startOver(): void {
    this.walkPath = [];
    this.given.pan.position = this.originPoint;
    this.node.position = this.originPoint;
    this.given.draw.need(Drawing).clear();
  }
}
