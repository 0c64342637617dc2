import { colours } from '../../framework/parts';
import { rounded } from '../../kit/board';
import { land } from '../../kit/hop';
import type { Haste } from '../../kit/hurry';
import { glossyLine, type Ink } from '../../kit/line';
import { Component, Drawing, direction, drawing, Node, type Point } from '../../stage';

const WIDTHS = [50, 42, 12] as const;
/** Seconds to the next cell: a snake gets hungrier with each, so that nobody waits long. */
const paceOf = (cells: number): number => Math.max(0.14, 0.4 - 0.03 * cells);

/** Lies from its tail to its head and grows as it crawls. */
export class Snake extends Component<{
  tail: Point;
  start: Point;
  ink: Ink;
  body: Node;
  head: Node;
}> {
  /** Where it has been, from the tail on. */
  private readonly trail: Point[] = [];

  override onLoad(): void {
    const { tail, start, head } = this.given;
    this.trail.push(tail);
    head.angle = direction(tail, start);
  }

  /** Goes from its head over these places; `arrive` hears of each that it has reached. */
  async crawl(
    places: readonly Point[],
    haste: Haste,
    arrive: (index: number) => void,
  ): Promise<void> {
    const { head } = this.given;
    land(head);
    for (const [index, place] of places.entries()) {
      this.trail.push(head.position);
      head.angle = direction(head.position, place);
      await head
        .tween()
        .to(paceOf(index) / haste.factor, place)
        .end();
      arrive(index);
    }
  }

  override update(): void {
    const { body, head, ink } = this.given;
    body
      .need(Drawing)
      .clear()
      .draw(...glossyLine(rounded([...this.trail, head.position]), ink, WIDTHS));
  }
}

/** A snake on a board, between its tail's and its head's place. */
export function snake(tail: Point, start: Point, ink: Ink): Node {
  const eyes = [-13, 13].flatMap((y) => [
    { circle: { x: 8, y }, radius: 11, fill: 0xffffff },
    { circle: { x: 12, y }, radius: 6, fill: colours.ink },
  ]);
  const tongue = {
    line: [
      { x: 28, y: 0 },
      { x: 44, y: 0 },
    ],
    stroke: { color: 0xf0446a, width: 6 },
  };
  const head = drawing(
    { name: 'head', ...start },
    tongue,
    { circle: { x: 0, y: 0 }, radius: 34, fill: 0xffffff },
    { circle: { x: 0, y: 0 }, radius: 30, fill: ink[0] },
    ...eyes,
  );
  const body = drawing({ name: 'body' });
  return new Node('snake', {}, body, head).add(Snake, { tail, start, ink, body, head });
}
