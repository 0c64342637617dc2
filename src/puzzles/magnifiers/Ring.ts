import { colours } from '../../framework/parts';
import { Component, Drawing, drawing, type Node, type Point } from '../../stage';

/** Seconds. */
export const CLOSING = 1;

/** Closes around what was picked. */
export class Ring extends Component<{ radius: number }> {
  private share = 0;

  override update(seconds: number): void {
    if (this.share === 1) return;
    this.share = Math.min(1, this.share + seconds / CLOSING);
    const arc = {
      arc: { x: 0, y: 0 },
      radius: this.given.radius,
      from: 90 - 360 * this.share,
      to: 90,
    };
    this.node
      .need(Drawing)
      .clear()
      .draw(
        { ...arc, stroke: { color: colours.white, width: 18 } },
        { ...arc, stroke: { color: colours.orange, width: 10 } },
      );
  }
}

export const ring = (place: Point, radius: number): Node =>
  drawing({ name: 'pick', ...place }).add(Ring, { radius });
