import { cellIn, type Grid } from '../../kit/board';
import { type Point, plus } from '../../stage';

export type Part = 'lamp' | 'oil' | null;

/** A block's quarters as seen from its lower left one, in their order; rows count downwards. */
export const corners: readonly Point[] = [
  { x: 0, y: 0 },
  { x: 1, y: 0 },
  { x: 1, y: -1 },
  { x: 0, y: -1 },
];

/** What the quarters of the six blocks hold. */
export const pointState: readonly (readonly Part[])[] = [
  ['oil', 'lamp', null, 'lamp'],
  [null, 'oil', 'lamp', 'oil'],
  [null, null, 'oil', 'oil'],
  ['oil', 'oil', 'lamp', null],
  ['oil', null, 'lamp', 'oil'],
  [null, null, 'lamp', 'oil'],
];

/** A quarter turn to the left. */
export const turned = (parts: readonly Part[]): Part[] => [parts[3], ...parts.slice(0, 3)];

/** Which cells the parts of a block cover, by its lower left column and row; -1 is beside the board. */
export const covered = (
  grid: Grid,
  anchor: Point,
  parts: readonly Part[],
): { cell: number; part: Part }[] =>
  parts.flatMap((part, i) =>
    part ? [{ cell: cellIn(grid, plus(anchor, corners[i])), part }] : [],
  );
