import type { Shape } from '../../stage';

/** The pad is a square. */
export const PAD = 680;

const LINES = 0xe3d8f1;
const ASTRAY = 0xffe3c4;

/** One of nine, numbered from the upper left: a stroke has no place there. */
export function cellShape(cell: number): Shape {
  const [step, size] = [PAD / 3, PAD / 3 - 24];
  const [x, y] = [((cell - 1) % 3) - 1, 1 - Math.floor((cell - 1) / 3)];
  const box = { x: x * step - size / 2, y: y * step - size / 2, width: size, height: size };
  return { box, corner: 22, fill: ASTRAY };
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
