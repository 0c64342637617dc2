import { length } from '../../stage';
import { type Grid, nextCell, stepTo } from '../board';

/** As the crow flies, in cells. */
export const cellDistance = (grid: Grid, a: number, b: number): number =>
  length(stepTo(grid, a, b));

/** The order in which a walker looks around. */
const sides = ['up', 'down', 'right', 'left'] as const;

/** What a walker knows of a board: the cells beside each, in the order in which he looks, and distances. */
interface Terrain {
  beside: (cell: number) => Iterable<number>;
  away: (a: number, b: number) => number;
}

/**
 * The cells from a walker's first step to his goal; empty when there is no way. He always tries
 * next what lies closest to the straight line, so his way is not always the shortest one.
 */
export function wayOver({ beside, away }: Terrain, start: number, goal: number): number[] {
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
    for (const cell of beside(next.cell)) {
      if (before.has(cell)) continue;
      before.set(cell, next.cell);
      heads.push({ cell, weight: away(start, cell) + away(cell, goal) });
    }
  }
  return [];
}

/** The same on a board of square cells. */
export const findWay = (
  grid: Grid,
  start: number,
  goal: number,
  isOpen: (cell: number) => boolean,
): number[] =>
  wayOver(
    {
      beside: (cell) =>
        sides.map((side) => nextCell(grid, cell, side)).filter((next) => next >= 0 && isOpen(next)),
      away: (a, b) => cellDistance(grid, a, b),
    },
    start,
    goal,
  );
