import type { Point, Shape } from '../../stage';

/** A rope with light stitches and a white edge. */
export const ropeLine = (line: Point[]): Shape[] => [
  { line, stroke: { color: 0xffffff, width: 20 } },
  { line, stroke: { color: 0xa5633a, width: 13 } },
  { line, stroke: { color: 0xf0d3a4, width: 4, dash: [7, 11] } },
];
