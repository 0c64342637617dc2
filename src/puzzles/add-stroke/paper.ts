import type { Point, Shape } from '../../stage';

/** The pad is a square. */
export const PAD = 680;

const LINES = 0xe3d8f1;
const ASTRAY = 0xffe3c4;

const CELL = PAD / 3 - 24;

/** The middle of one of nine, numbered from the upper left. */
const cellAt = (cell: number): Point => ({
  x: (((cell - 1) % 3) - 1) * (PAD / 3),
  y: (1 - Math.floor((cell - 1) / 3)) * (PAD / 3),
});

/** A stroke has no place there. */
export function cellShape(cell: number): Shape {
  const { x, y } = cellAt(cell);
  const box = { x: x - CELL / 2, y: y - CELL / 2, width: CELL, height: CELL };
  return { box, corner: 22, fill: ASTRAY };
}

/** Where a word about a cell stands: on its upper edge. */
export function headOf(cell: number): Point {
  const { x, y } = cellAt(cell);
  return { x, y: y + CELL / 2 - 6 };
}

/** Thirds of the paper, faint. */
export function cellLines(): Shape[] {
  const [edge, half] = [PAD / 6, PAD / 2 - 20];
  const stroke = { color: LINES, width: 4, dash: [14, 14] } as const;
  return [-edge, edge].flatMap((at): Shape[] => [
    {
      line: [
        { x: at, y: -half },
        { x: at, y: half },
      ],
      stroke,
    },
    {
      line: [
        { x: -half, y: at },
        { x: half, y: at },
      ],
      stroke,
    },
  ]);
}
