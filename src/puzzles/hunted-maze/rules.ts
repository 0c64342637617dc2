import { type Grid, isWall, nextCell } from '../../kit/board';
import { findWay } from '../../kit/units';
import type { Direction } from '../../stage';

/** Seconds from one step of the wolf to the next. */
export const WOLF_STEP = 0.5;
/** Seconds in which the sheep slides from cell to cell. */
export const SHEEP_STEP = 0.04;

/** Trees grow outside the maze. */
const isOpen = (grid: Grid, cell: number): boolean =>
  cell >= 0 && !isWall(grid, cell) && grid.signs[cell] !== 'Y';

/** The cells over which somebody slides, up to the next wall. */
export function slideFrom(grid: Grid, cell: number, way: Direction): number[] {
  const next = nextCell(grid, cell, way);
  return isOpen(grid, next) ? [next, ...slideFrom(grid, next, way)] : [];
}

/** The wolf's way to the sheep. When it is a single cell long he has caught it. */
export const wayOfWolf = (grid: Grid, wolf: number, sheep: number): number[] =>
  findWay(grid, wolf, sheep, (cell) => isOpen(grid, cell));

/** The cells over which he comes to a sheep that stays: he looks anew from each of them. */
export function trailOfWolf(grid: Grid, wolf: number, sheep: number): number[] {
  const trail: number[] = [];
  for (;;) {
    const [next, ...rest] = wayOfWolf(grid, trail.at(-1) ?? wolf, sheep);
    if (rest.length === 0 || trail.includes(next)) return trail;
    trail.push(next);
  }
}
