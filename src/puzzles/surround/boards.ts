import { readGrid } from '../../kit/board';
import type { Chase } from './runner';

/** Who runs, who stands in his way, and where. */
export const casts = {
  mouse: { runner: 'mouse', blocker: 'figures/head-cat', floor: 'wood', edge: 'skin' },
  thief: { runner: 'thief', blocker: 'figures/head-policeman', floor: 'stone', edge: 'steel' },
  sheep: { runner: 'sheep', blocker: 'figures/head-wolf', floor: 'grass', edge: 'gold' },
} as const;
export type Cast = keyof typeof casts;

interface Board extends Chase {
  cast: Cast;
  /** Players learn on it what they can do. */
  isFirst?: boolean;
}

const board = (cast: Cast, drawing: string, more?: Partial<Board>): Board => ({
  cast,
  grid: readGrid(drawing),
  ...more,
});

/** S runs. Whoever always blocks the cell before his nose wins on the first five boards. */
export const boards: Readonly<Record<string, Board>> = {
  Level_KAV_GraspChess10: board(
    'mouse',
    `
    . . . . . . .
     . . . . . . .
    . . . # # # .
     # # . . . . .
    # . . S . . #
     # . . . # . .
    . # # . # . .
     . . . . . . .
    . . . . . . .
    `,
    { isFirst: true },
  ),
  Level_KAV_GraspChess9: board(
    'mouse',
    `
    . . . . . . . . .
     . . . # . . . . .
    . . . # . # . . .
     . # . . . . # . .
    . . # . S . # . .
     . . . . . # . . .
    . . . # # # . . .
     . . # . . . . . .
    . . . . . . . . .
    `,
  ),
  Level_KAV_GraspChess7: board(
    'mouse',
    `
    . . . . . . .
     . . . . . . .
    . # # # # . .
     . . . . # . .
    . . . S . . .
     # # . . . # .
    . . . . . # .
     . . . # . . .
    . . . . . . .
    `,
  ),
  Level_KAV_GraspChess8: board(
    'mouse',
    `
    . . . . . . .
     . . . # # . .
    . . # # . # .
     . . . . . . .
    . # . S . . .
     # . . . # . .
    . . # # . # .
     . . . # . . .
    . . . . . . .
    `,
  ),
  Level_KAV_GraspChess4: board(
    'thief',
    `
    . . . . . . . . .
     . . . # # . . . .
    . . # . . # . . .
     . # # . . # . . .
    . . . . S . # . .
     . . . . . . . . .
    . . . . . . # . .
     . . . . . # . . .
    . . . . . . . . .
    `,
  ),
  Level_KAV_GraspChess5: board(
    'thief',
    `
    . . . . . . . . .
     . . # # # . . . .
    . . . . . # . . .
     . . # . . . . . .
    . . . . S . . . .
     . . # . . # . . .
    . . . # # . . . .
     . . # . . . . . .
    . . . . . . . . .
    `,
  ),
  Level_KAV_GraspChess6: board(
    'thief',
    `
    . . . . . # . . .
     . . # . . # . . .
    . . . . . # . . .
     . . . . . . . . .
    . # . . S . . . .
     . . . . . . . . .
    . . . . . # . . .
     . . . . . . . . .
    . . . # # . . . .
    `,
  ),
  Level_KAV_GraspChess: board(
    'sheep',
    `
    . . # # . . . . .
     . # . . . . . . .
    . . . . . # . . .
     . # # . . . . . .
    # . . . S . . . .
     . . . . . . . . .
    . . . . . . . . .
     . . . . . . . . .
    . . . . . . . . .
    `,
  ),
  Level_KAV_GraspChess2: board(
    'sheep',
    `
    . . . . . . . . .
     . . . # # . . . .
    . . . # . . . . .
     . . . . . . . . .
    . . . . S . . . .
     . . . . . . . . .
    . # . . # . . . .
     . . . . . . . . .
    . . . . . . . . .
    `,
  ),
  Level_KAV_GraspChess3: board(
    'sheep',
    `
    . . . # . . . . .
     . . . . . # . . .
    . . . . . . . . .
     . # # . . . . . .
    . . . . S . . . .
     . . . . . . . . .
    . . . . . . . . .
     . . . . . . . . .
    . . . . . . . . .
    `,
  ),
  // Most players meet this one first: with eight blockers a sensible one catches him every second time.
  Level_KAV_GraspChess11: board(
    'mouse',
    `
    . . . . . . .
     . . # # # . .
    . . # . # . .
     . # . # . . .
    . . . S . . .
     . # . . . . .
    . . . # . . .
     . # # . . . .
    . . . . . . .
    `,
    { most: 8 },
  ),
};
