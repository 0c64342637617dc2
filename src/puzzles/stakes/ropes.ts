import { type Grid, nextCell, placeOf } from '../../kit/board';
import type { Shape } from '../../stage';

/** In cells, above their middle. */
const HEIGHT = 0.34;

/** The other half has its ropes already. */
const halfAround = [
  { x: 1, y: 0 },
  { x: -1, y: 1 },
  { x: 0, y: 1 },
  { x: 1, y: 1 },
];

/** Ties stakes together that stand side by side or corner to corner: nobody slips through. */
export function ropes(
  grid: Grid,
  stakes: ReadonlySet<number>,
  pitch: number,
  [edge, body]: readonly [number, number],
): Shape[] {
  const lines = [...stakes].flatMap((cell) => {
    const knot = (at: number) => {
      const { x, y } = placeOf(grid, at, pitch);
      return { x, y: y + pitch * HEIGHT };
    };
    return halfAround
      .map((way) => nextCell(grid, cell, way))
      .filter((other) => stakes.has(other))
      .map((other) => [knot(cell), knot(other)]);
  });
  return [
    ...lines.map((line) => ({ line, stroke: { color: edge, width: pitch * 0.2 } })),
    ...lines.map((line) => ({ line, stroke: { color: body, width: pitch * 0.1 } })),
  ];
}
