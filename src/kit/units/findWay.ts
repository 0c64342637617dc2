import { length } from '../../stage';
import { type Grid, nextCell, stepTo } from '../board';

/** As the crow flies, in cells. */
export const cellDistance = (grid: Grid, a: number, b: number): number =>
  length(stepTo(grid, a, b));

/** The order in which a walker looks around. */
const sides = ['up', 'down', 'right', 'left'] as const;

/**
 * The cells from a walker's first step to his goal; empty when there is no way. He always tries
 * next what lies closest to the straight line, so his way is not always the shortest one.
 */
export function findWay(
  grid: Grid,
  start: number,
  goal: number,
  isOpen: (cell: number) => boolean,
): number[] {
  const before = new Map([[start, -1]]);
  const heads = [{ cell: start, weight: 0 }];
  while (heads.length > 0) {
    const next = heads.reduce((best, head) => (head.weight < best.weight ? head : best));
    heads.splice(heads.indexOf(next), 1);
    if (next.cell === goal) {
      const way: number[] = [];
      for (let cell = goal; cell !== start; cell = before.get(cell) ?? start) way.unshift(cell);
      return way;
    }
    for (const side of sides) {
      const cell = nextCell(grid, next.cell, side);
      if (cell < 0 || before.has(cell) || !isOpen(cell)) continue;
      before.set(cell, next.cell);
      const weight = cellDistance(grid, start, cell) + cellDistance(grid, cell, goal);
      heads.push({ cell, weight });
    }
  }
  return [];
}
