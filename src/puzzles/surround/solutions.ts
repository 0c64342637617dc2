import { fromEach } from '../../kit/board';
import { lazily } from '../../kit/lazily';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { boards } from './boards';
import { KAV_GraspChess } from './KAV_GraspChess';
import { rowsLayout } from './layout';
import { type Chase, type Hunt, hunting } from './runner';

/** Until he has run. */
const TURN = { wait: 0.6 };

export function blocking({ grid }: Chase): Touches<Hunt, number> {
  const { places } = rowsLayout(grid);
  return (cell) => [{ tap: places[cell], in: 'board' }, TURN];
}

export const solutions = lazily(
  fromEach(boards, (board) => () => playWin(hunting(board), blocking(board))),
);

export function wayOn(level: Node): Solution | undefined {
  const chase = level.getBelow(KAV_GraspChess)?.given.chase;
  return chase && playOn(level, blocking(chase));
}
