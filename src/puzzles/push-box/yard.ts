import { cellsWith, cellWith, type Grid, isWall, nextCell, readGrid } from '../../kit/board';
import type { Direction } from '../../stage';

/** The worker (P), boxes (B), their goals (G) and walls (#). Beyond the edge is wall, too. */
const drawings = [
  `
  G B . .
  G B . .
  G P B .
  G B . .`,
  `
  # P . G
  . B B #
  G . B .
  . . . G`,
  `
  # . . .
  # B G G
  . . B B
  . . P G`,
  `
  . . . G
  G B P .
  . B # .
  G B . .`,
];

/** What stands where; steps change it. */
export interface Yard {
  readonly grid: Grid;
  readonly goals: readonly number[];
  worker: number;
  boxes: number[];
}

export function readYard(drawing: string): Yard {
  const grid = readGrid(drawing);
  return {
    grid,
    goals: cellsWith(grid, 'G'),
    worker: cellWith(grid, 'P'),
    boxes: cellsWith(grid, 'B'),
  };
}

/** The yards in their order; after the last one comes the first. */
export const yardOf = (level: number): Yard => readYard(drawings[(level - 1) % drawings.length]);

/** The next cell that way, -1 at a wall. */
function floorBeside({ grid }: Yard, cell: number, direction: Direction): number {
  const next = nextCell(grid, cell, direction);
  return isWall(grid, next) ? -1 : next;
}

/** Which box the worker would push that way, -1 for none. */
export const boxAhead = (yard: Yard, direction: Direction): number =>
  yard.boxes.indexOf(floorBeside(yard, yard.worker, direction));

/**
 * The worker takes a step and pushes the box in his way, if nothing stands behind it. Answers
 * which box that was, -1 for none; nothing when he can't go there.
 */
export function walk(yard: Yard, direction: Direction): number | undefined {
  const cell = floorBeside(yard, yard.worker, direction);
  if (cell < 0) return undefined;
  const box = boxAhead(yard, direction);
  if (box >= 0) {
    const behind = floorBeside(yard, cell, direction);
    if (behind < 0 || yard.boxes.includes(behind)) return undefined;
    yard.boxes[box] = behind;
  }
  yard.worker = cell;
  return box;
}

export const isDone = ({ goals, boxes }: Yard): boolean =>
  goals.every((goal) => boxes.includes(goal));
