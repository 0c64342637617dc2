import { moveOver } from '../../kit/board/solve';
import { fromEach } from '../../kit/fromEach';
import type { Ideas } from '../../shell/solution';
import { boards } from './boards';
import { meals } from './solutions';

/** The solution is the first of many ways; others win, too. */
export const ideas: Ideas = fromEach(boards, ({ grid }) => {
  const ways = [...meals(grid)];
  const draw = (at: number) =>
    ways[Math.floor(at * (ways.length - 1))].map((way) => moveOver(grid, way));
  return {
    'another way': draw(0.5),
    'the last way': draw(1),
    'the second snake first': draw(0).reverse(),
    'one snake only': draw(0).slice(0, 1),
  };
});
