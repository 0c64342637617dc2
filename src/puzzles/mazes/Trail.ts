import { glossyLine, type Ink, refusedInk, violetInk } from '../../kit/line';
import { Drawing, distance, type Node, type Point } from '../../stage';

/** Points nearer than this to the last one are not worth a step. */
const STRIDE = 20;

/** What a pen has drawn: the way on which somebody will walk. */
export class Trail {
  readonly points: Point[] = [];
  /** Where the pen began. */
  readonly origin: Point;

  constructor(
    private readonly pen: Node,
    private readonly drawing: Node,
    private readonly ink: Ink = violetInk,
  ) {
    this.origin = pen.position;
  }

  /** To be told whenever the pen has moved. */
  follow(): void {
    const { points, pen, origin } = this;
    if (distance(pen.position, points[points.length - 1] ?? origin) >= STRIDE)
      points.push(pen.position);
    this.draw();
  }

  clear(): void {
    this.points.length = 0;
    this.pen.position = this.origin;
    this.draw();
  }

  /** The line turns grey: it does not count. */
  refuse(): void {
    this.draw(refusedInk);
  }

  private draw(ink = this.ink): void {
    const line = [this.origin, ...this.points, this.pen.position];
    const shapes = this.points.length > 0 ? glossyLine(line, ink, [22, 14, 4]) : [];
    this.drawing
      .need(Drawing)
      .clear()
      .draw(...shapes);
  }
}
