import { fromEach } from '../../kit/fromEach';
import { playTurns, type Rules } from '../../kit/turns';
import type { Ideas } from '../../shell/solution';
import { boards } from './boards';
import { folds } from './folds';
import { type Deed, type Fold, type Siege, sheltering, stroll } from './lamb';
import { type Chase, flight, type Hunt, hunting } from './runner';
import { blocking, fencing } from './solutions';

/** All that somebody does who always does what comes to his mind first. */
function playedBy<State, Turn>(rules: Rules<State, Turn>, choose: (state: State) => Turn): Turn[] {
  const turns: Turn[] = [];
  let state = rules.start;
  while (!rules.verdict(state)) {
    const turn = choose(state);
    turns.push(turn);
    state = rules.after(state, turn);
  }
  return turns;
}

/** Always the cell before his nose. */
export function nosesOf(chase: Chase): number[] {
  const rules = hunting(chase);
  return playedBy<Hunt, number>(rules, (hunt) => flight(rules.board, hunt) ?? 0);
}

/** The same for a lamb; who has let her come to a gate can do what he likes. */
function lambsNosesOf(fold: Fold): Deed[] {
  const rules = sheltering(fold);
  return playedBy<Siege, Deed>(rules, (siege) => {
    const [any] = [...rules.turns(siege)].filter((deed) => deed !== 'push');
    return stroll(fold, siege).find((cell) => !siege.gates.includes(cell)) ?? any;
  });
}

export const ideas: Ideas = {
  ...fromEach(boards, (board) => ({
    'before his nose': playTurns(hunting(board), nosesOf(board), blocking(board)),
  })),
  ...fromEach(folds, (fold) => ({
    'before her nose': playTurns(sheltering(fold), lambsNosesOf(fold), fencing(fold)),
  })),
};
