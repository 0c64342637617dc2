import { ellipse } from '../../kit/strokes';
import { type Point, plus, type Shape } from '../../stage';

/** A rope with light stitches and a white edge. */
export const ropeLine = (line: Point[]): Shape[] => [
  { line, stroke: { color: 0xffffff, width: 20 } },
  { line, stroke: { color: 0xa5633a, width: 13 } },
  { line, stroke: { color: 0xf0d3a4, width: 4, dash: [7, 11] } },
];

/** The same rope, rolled up in the hand of somebody whose middle is there. */
export const coil = (holder: Point): Shape[] =>
  [0, 10].flatMap((y) => ropeLine(ellipse(plus(holder, { x: 62, y: y - 22 }), 36, 26)));
