import type { Grid } from '../../kit/board';

/** From a cell to the one that its animal looks at. */
const steps = (grid: Grid): Record<string, number> => ({
  '→': 1,
  '←': -1,
  '↑': -grid.columns,
  '↓': grid.columns,
});

/** Where the way has to go on from a cell. The start's sign is an S before its arrow. */
const seenFrom = (grid: Grid, cell: number): number =>
  cell + (steps(grid)[grid.signs[cell].slice(-1)] ?? 0);

export const startOf = (grid: Grid): number => grid.signs.findIndex((sign) => sign.startsWith('S'));

/** The first cell of the way that was left against its animal's eyes, -1 when there is none. */
export const strayedAt = (grid: Grid, way: readonly number[]): number =>
  way.find((cell, i) => i + 1 < way.length && seenFrom(grid, cell) !== way[i + 1]) ?? -1;

/** The only right way: where the eyes lead, until nobody looks on. */
export function wayOfEyes(grid: Grid): number[] {
  const way = [startOf(grid)];
  for (const cell of way) {
    const next = seenFrom(grid, cell);
    if (!way.includes(next)) way.push(next);
  }
  return way;
}
