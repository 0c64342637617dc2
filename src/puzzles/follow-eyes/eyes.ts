import { type Grid, nextCell } from '../../kit/board';
import type { Direction } from '../../stage';

const arrows: Partial<Record<string, Direction>> = {
  '→': 'right',
  '←': 'left',
  '↑': 'up',
  '↓': 'down',
};

/** Where the animal with that sign looks. The start's sign is an S before its arrow. */
export const glanceOf = (sign: string): Direction | undefined => arrows[sign.slice(-1)];

/** Where the way has to go on from a cell, -1 where nobody looks on. */
function seenFrom(grid: Grid, cell: number): number {
  const glance = glanceOf(grid.signs[cell]);
  return glance ? nextCell(grid, cell, glance) : -1;
}

export const startOf = (grid: Grid): number => grid.signs.findIndex((sign) => sign.startsWith('S'));

/** The first cell of the way that was left against its animal's eyes, -1 when there is none. */
export const strayedAt = (grid: Grid, way: readonly number[]): number =>
  way.find((cell, i) => i + 1 < way.length && seenFrom(grid, cell) !== way[i + 1]) ?? -1;

/** The only right way: where the eyes lead, until nobody looks on. */
export function wayOfEyes(grid: Grid): number[] {
  const way = [startOf(grid)];
  for (const cell of way) {
    const next = seenFrom(grid, cell);
    if (next >= 0 && !way.includes(next)) way.push(next);
  }
  if (grid.signs[way[way.length - 1]] !== 'E') throw new Error('the eyes do not lead to the end');
  return way;
}
