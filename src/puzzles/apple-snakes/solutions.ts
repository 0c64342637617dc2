import { cellsWith, type Grid } from '../../kit/board';
import { coverings, movesOf, uncover } from '../../kit/board/solve';
import { fromEach } from '../../kit/fromEach';
import { boards } from './boards';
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

export const solutions = fromEach(boards, ({ grid }) => [
  ...uncover(grid, cellsWith(grid, 'h')),
  ...movesOf(grid, meals(grid)),
]);
