import { type Node, type Point, plus, turned } from '../../stage';
import { Vessel } from './Vessel';

/** Above the rim of the glass that gets the water. */
const GAP = 26;

/** A glass held over another one so that its lip stays above the other's mouth. */
export class Tilt {
  readonly mouth: Point;
  /** 1 when it comes from the right and turns to the left. */
  private readonly side: 1 | -1;

  constructor(
    private readonly source: Node,
    target: Node,
  ) {
    const { x } = target;
    // It needs its whole length beside the other one.
    this.side = Math.abs(x) > 60 ? (x > 0 ? -1 : 1) : source.x > x ? 1 : -1;
    this.mouth = plus(target.position, { x: this.side * 8, y: target.height / 2 + GAP });
  }

  /** As far over as it must be to keep just that much. */
  at(amount: number): Point & { angle: number } {
    const { width, height } = this.source;
    const angle = this.side * this.source.need(Vessel).angleFor(amount);
    const lip = turned({ x: (-this.side * width) / 2, y: height / 2 }, angle);
    return { x: this.mouth.x - lip.x, y: this.mouth.y - lip.y, angle };
  }
}
