import { moveOver, uncover } from '../../kit/board/solve';
import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { boards } from './boards';
import { wayOfEyes } from './eyes';

export const solutions = fromEach(
  boards,
  ({ grid, hidden = [] }): Solution => [...uncover(grid, hidden), moveOver(grid, wayOfEyes(grid))],
);
