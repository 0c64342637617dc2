/*
 * Turns deeds into touches and searches for wins, from the start or from the state a level is in.
 * `wayOn` reads that state, `searchOn` tries it with no trade and then with one, and `leading`
 * says how each deed is done by hand.
 */
import { lazily } from '../../kit/lazily';
import { bitByBit } from '../../kit/searching';
import { playTurns, playWin, searchWin, type Touches } from '../../kit/turns';
import { type Solution, startAgain } from '../../shell/solution';
import { type Node, plus } from '../../stage';
import { placeOf } from './ground';
import { Level_REM_Moving } from './Level_REM_Moving';
import { type Deed, type Prowl, prowling } from './prowl';

/**
 * Longer than the 100 that the level asks of a swipe.
 */
const SWIPE = 170;
const swipes = {
  Left: { x: -SWIPE, y: 0 },
  Right: { x: SWIPE, y: 0 },
  Up: { x: 0, y: SWIPE },
  Down: { x: 0, y: -SWIPE },
};

/** She is swiped from where she is. */
export const leading: Touches<Prowl, Deed> = (deed, { cells, loose }) => {
  if (typeof deed === 'number')
    return [{ draw: [placeOf(loose), placeOf(deed)], in: 'GameNode' }, { wait: 0.5 }];
  // Her middle is at least a pitch (166) from the loose mouse, so the touch does not pick it up.
  const from = placeOf(cells.indexOf('C'));
  return [{ draw: [from, plus(from, swipes[deed])], in: 'GameNode', seconds: 0.2 }, { wait: 0.7 }];
};

export const solutions = lazily({ Level_REM_Moving: () => playWin(prowling, leading) });

/** Without putting any mouse elsewhere. */
export const running = {
  ...prowling,
  turns: (prowl: Prowl) => [...prowling.turns(prowl)].filter((deed) => typeof deed === 'string'),
};

/** Running alone, or after one mouse has been put elsewhere: more of that is never needed. */
function* searchOn(now: Prowl): Generator<void, Solution> {
  const trades = [...prowling.turns(now)].filter((deed) => typeof deed === 'number');
  // The empty list comes first, so a trade is made only if running alone cannot win. When the
  // loose mouse is eaten, there are no trades to try.
  for (const first of [[], ...trades.map((deed) => [deed])]) {
    const runs = yield* searchWin<Prowl, Deed>(running, first.reduce<Prowl>(prowling.after, now));
    if (runs) return playTurns(prowling, [...first, ...runs], leading, now);
  }
  return startAgain;
}

export async function wayOn(level: Node): Promise<Solution | undefined> {
  const now = level.getBelow(Level_REM_Moving)?.now;
  return now && bitByBit(searchOn(now));
}
