import { cellsWith, type Grid } from '../../kit/board';
import { coverings, movesOf } from '../../kit/board/solve';
import type { Solution } from '../../shell/solution';
import { dance, hedge, market } from './boards';
import { flagOf, mayEat, snakes, tailOf } from './rules';

/** All ways in which both snakes eat everything. */
export function meals(grid: Grid): Generator<number[][]> {
  const heads = cellsWith(grid, ...snakes);
  const strokes = heads.map((start) => ({
    start,
    end: flagOf(grid, start),
    mayEnter: (cell: number) => mayEat(grid, start, cell),
  }));
  return coverings(
    grid,
    strokes,
    heads.map((head) => tailOf(grid, head)),
  );
}

export const solutions: Record<string, Solution> = {
  Level_JOT_AppleOneDrawNew2: movesOf(dance, meals(dance)),
  Level_JOT_AppleOneDrawNew3: movesOf(hedge, meals(hedge)),
  Level_JOT_AppleOneDrawNew4: movesOf(market, meals(market)),
};
