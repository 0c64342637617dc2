import { moveOver } from '../../kit/board/solve';
import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { boards } from './boards';
import { wayOfEyes } from './eyes';

export const solutions = fromEach(
  boards,
  ({ grid }): Solution => [moveOver(grid, wayOfEyes(grid))],
);
