import { fromEach } from '../../kit/board';
import { playTurns } from '../../kit/turns';
import type { Ideas } from '../../shell/solution';
import { boards } from './boards';
import { flight, hunting } from './runner';
import { blocking } from './solutions';

/** Always the cell before his nose. */
export function nosesOf(board: (typeof boards)[string]): number[] {
  const rules = hunting(board);
  const cells: number[] = [];
  let hunt = rules.start;
  while (!rules.verdict(hunt)) {
    const cell = flight(rules.board, hunt) ?? 0;
    cells.push(cell);
    hunt = rules.after(hunt, cell);
  }
  return cells;
}

export const ideas: Ideas = fromEach(boards, (board) => ({
  'before his nose': playTurns(hunting(board), nosesOf(board), blocking(board)),
}));
