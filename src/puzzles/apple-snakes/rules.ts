import { type Grid, nextTo, reachedFrom, walkableCells } from '../../kit/board';

export const snakes = ['Y', 'G'] as const;

/** The snake to which a head, a flag or an apple belongs; undefined for what both may eat. */
export const ownerOf = (grid: Grid, cell: number) =>
  snakes.find((snake) => grid.signs[cell].toUpperCase().startsWith(snake));

const isTail = (grid: Grid, cell: number): boolean => grid.signs[cell].endsWith('t');

/** Tails lie in the way like walls. */
export const applesAndFlags = (grid: Grid): number[] =>
  walkableCells(grid).filter((cell) => !isTail(grid, cell));

export const mayEat = (grid: Grid, head: number, cell: number): boolean =>
  [undefined, ownerOf(grid, head)].includes(ownerOf(grid, cell));

export const flagOf = (grid: Grid, head: number): number =>
  grid.signs.indexOf(`${grid.signs[head]}f`);

export const tailOf = (grid: Grid, head: number): number =>
  grid.signs.indexOf(`${grid.signs[head]}t`);

/** Where the snake still gets to over free cells. */
export function reachOf(grid: Grid, head: number, free: ReadonlySet<number>): Set<number> {
  const mayEnter = (cell: number) => free.has(cell) && mayEat(grid, head, cell);
  return reachedFrom([head], (cell) => nextTo(grid, cell).filter(mayEnter));
}
