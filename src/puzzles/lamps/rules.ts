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

/** Quarter turns to the left. */
export const turned = (parts: readonly Part[], times = 1): Part[] => {
  const first = parts.length - (times % parts.length);
  return [...parts.slice(first), ...parts.slice(0, first)];
};

/** A block's place: how often it is turned, and the column and row of its lower left quarter. */
export interface Place {
  turns: number;
  anchor: Point;
}

/** Places as boards write them, whose rows count upwards. */
export const readPlan = ({ rows }: Grid, plan: string): Place[] =>
  plan.split('  ').map((place) => {
    const [turns, x, y] = place.split(' ').map(Number);
    return { turns, anchor: { x, y: rows - 1 - y } };
  });

/** Which cells the parts of a block cover, by its lower left column and row; -1 is beside the board. */
export const covered = (
  grid: Grid,
  anchor: Point,
  parts: readonly Part[],
): { cell: number; part: Part }[] =>
  parts.flatMap((part, i) =>
    part ? [{ cell: cellIn(grid, plus(anchor, corners[i])), part }] : [],
  );
