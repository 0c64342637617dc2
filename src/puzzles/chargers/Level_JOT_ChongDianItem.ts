import { Component, Drawing, type Node, type Point, plus } from '../../stage';

const PARTS = 20;

/** A cable between a phone and its plug. It hangs through, and swings a little behind the plug. */
export class Level_JOT_ChongDianItem extends Component<{
  phone: Node;
  plug: Node;
  /** From the middle of each to where the cable begins. */
  ends: { phone: Point; plug: Point };
  color: number;
}> {
  private belly: Point = { x: 0, y: 0 };
  private speed: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this.belly = this.rest;
    this.show();
  }

  private get line(): [Point, Point] {
    const { phone, plug, ends } = this.given;
    return [plus(phone, ends.phone), plus(plug, ends.plug)];
  }

  /** Where its middle hangs when nothing moves. */
  private get rest(): Point {
    const [from, to] = this.line;
    return { x: (from.x + to.x) / 2 + (to.x - from.x) * 0.1, y: (from.y + to.y) / 2 - 40 };
  }

  override update(seconds: number): void {
    const { belly, rest, speed } = this;
    for (const axis of ['x', 'y'] as const) {
      speed[axis] += ((rest[axis] - belly[axis]) * 160 - speed[axis] * 9) * seconds;
      belly[axis] += speed[axis] * seconds;
    }
    this.show();
  }

  private show(): void {
    const [from, to] = this.line;
    const reach = 90 + Math.abs(to.y - from.y) * 0.2;
    // It leaves both ends straight, and goes by its belly.
    const points = [
      from,
      { x: from.x, y: from.y + reach },
      this.belly,
      { x: to.x, y: to.y - reach },
      to,
    ];
    const line = Array.from({ length: PARTS + 1 }, (_, i) => curve(points, i / PARTS));
    this.node
      .need(Drawing)
      .clear()
      .draw(
        { line, stroke: { color: 0xffffff, width: 20 } },
        { line, stroke: { color: this.given.color, width: 12 } },
      );
  }
}

/** A point of the soft curve that these pull to themselves. */
function curve(points: readonly Point[], share: number): Point {
  if (points.length === 1) return points[0];
  const next = points.slice(1).map((point, i) => ({
    x: points[i].x + (point.x - points[i].x) * share,
    y: points[i].y + (point.y - points[i].y) * share,
  }));
  return curve(next, share);
}
