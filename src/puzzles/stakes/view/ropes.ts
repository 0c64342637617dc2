import { nextCell } from '../../../kit/board';
import { type Field, type Look, middleOf } from '../../../kit/meadow';
import type { Shape } from '../../../stage';

/** In cells, above their middle. */
const HEIGHT = 0.34;

/** The other half has its ropes already. */
const halfAround = [
  { x: 1, y: 0 },
  { x: -1, y: 1 },
  { x: 0, y: 1 },
  { x: 1, y: 1 },
];

/** Ties stakes together that stand side by side, or only corner to corner: nobody slips through. */
export function ropes(
  field: Field,
  stakes: ReadonlySet<number>,
  [edge, body]: Look['rope'],
): Shape[] {
  const { grid, pitch } = field;
  const knot = (cell: number) => {
    const { x, y } = middleOf(field, cell);
    return { x, y: y + pitch * HEIGHT };
  };
  const lines = [...stakes].flatMap((cell) => {
    const isTied = ({ x, y }: { x: number; y: number }) =>
      stakes.has(nextCell(grid, cell, { x, y }));
    return halfAround
      .filter((way) => isTied(way))
      .filter(({ x, y }) => !x || !y || !(isTied({ x, y: 0 }) || isTied({ x: 0, y })))
      .map((way) => [knot(cell), knot(nextCell(grid, cell, way))]);
  });
  const strokes = (color: number, width: number) =>
    lines.map((line) => ({ line, stroke: { color, width: pitch * width } }));
  return [...strokes(edge, 0.2), ...strokes(body, 0.1)];
}
