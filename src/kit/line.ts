import type { Point, Shape } from '../stage';

const VIOLET = 0x7a3ff2;
const LIGHT = 0xb894ff;
const REFUSED = 0x9c90ae;

/**
 * What the player draws, on the fly and once it is a body. All three strokes share the list of
 * points, so a growing line needs only `changed()`.
 */
export function drawnLine(points: Point[], refused = false): Shape[] {
  const color = refused ? REFUSED : VIOLET;
  return [
    { line: points, stroke: { color: 0xffffff, width: 22 } },
    { line: points, stroke: { color, width: 14 } },
    { line: points, stroke: { color: refused ? color : LIGHT, width: 4 }, shift: { x: -2, y: 3 } },
  ];
}
