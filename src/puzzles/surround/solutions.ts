import { fromEach } from '../../kit/fromEach';
import { lazily } from '../../kit/lazily';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Node } from '../../stage';
import { boards } from './boards';
import { folds } from './folds';
import { KAV_GraspChess } from './KAV_GraspChess';
import { KAV_NewGraspChess } from './KAV_NewGraspChess';
import { type Deed, type Fold, type Siege, sheltering } from './lamb';
import { columnsLayout, rowsLayout } from './layout';
import { type Chase, type Hunt, hunting } from './runner';

/** Until he has run. */
const TURN = { wait: 0.6 };

export function blocking({ grid }: Chase): Touches<Hunt, number> {
  const { places } = rowsLayout(grid);
  return (cell) => [{ tap: places[cell], in: 'board' }, TURN];
}

export function fencing({ grid, gates }: Fold): Touches<Siege, Deed> {
  const places = columnsLayout(grid);
  const sliding = gates.findIndex(({ away }) => away !== undefined);
  return (deed, siege) => {
    if (deed !== 'push') return [{ tap: places[deed] ?? 'board', in: 'board' }, { wait: 0.7 }];
    const { home, away = home } = gates[sliding];
    const ends = siege.gates[sliding] === home ? [home, away] : [away, home];
    const draw = ends.map((cell) => places[cell]).filter((place) => place !== null);
    return [{ draw, in: 'board' }, { wait: 0.3 }];
  };
}

export const solutions = lazily({
  ...fromEach(boards, (board) => () => playWin(hunting(board), blocking(board))),
  ...fromEach(folds, (fold) => () => playWin(sheltering(fold), fencing(fold))),
});

export function wayOn(level: Node) {
  const chase = level.getBelow(KAV_GraspChess)?.given.chase;
  const fold = level.getBelow(KAV_NewGraspChess)?.given.fold;
  return (chase && playOn(level, blocking(chase))) ?? (fold && playOn(level, fencing(fold)));
}
