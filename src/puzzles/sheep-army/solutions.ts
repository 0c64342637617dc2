import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { bodiesOf } from '.';
import { boards } from './boards';
import { strongest } from './rules';

export const solutions: Record<string, Solution> = fromEach(boards, (board) => {
  const bodies = bodiesOf(board);
  return [{ draw: strongest(board).map((one) => bodies[one]), in: 'GameArea' }];
});
