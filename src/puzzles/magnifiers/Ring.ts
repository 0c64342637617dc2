import { colours } from '../../framework/parts';
import { Component, Drawing, drawing, type Node, type Point } from '../../stage';

/** Closes around what was picked, in a second. */
export class Ring extends Component<{ radius: number }> {
  private share = 0;

  get isFull(): boolean {
    return this.share >= 1;
  }

  override update(): void {
    if (this.isFull) return;
    this.share = Math.min(1, this.share + 1 / 60);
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
