import { type Solution, startAgain } from '../../shell/solution';
import type { Node } from '../../stage';
import { atOnce, bitByBit } from '../searching';
import { findWin, type Rules } from './rules';
import { TurnLevel } from './TurnLevel';

/** What a player touches to take a turn, from the state before it. */
export type Touches<State, Turn> = (turn: Turn, state: State) => Solution;

/** Takes these turns one after the other. */
export function playTurns<State, Turn>(
  rules: Rules<State, Turn>,
  turns: readonly Turn[],
  touches: Touches<State, Turn>,
  from: State = rules.start,
): Solution {
  let state = from;
  return turns.flatMap((turn) => {
    const before = state;
    state = rules.after(before, turn);
    return touches(turn, before);
  });
}

/** Wins from the start on a shortest way. */
export function playWin<State, Turn>(
  rules: Rules<State, Turn>,
  touches: Touches<State, Turn>,
): Solution {
  const turns = findWin(rules);
  if (!turns) throw new Error('These rules can not be won');
  return playTurns(rules, turns, touches);
}

/** Wins the running level from where the player has got to. Where no way is left, only a new start helps. */
export async function playOn<State, Turn>(
  level: Node,
  touches: Touches<State, Turn>,
): Promise<Solution | undefined> {
  const game = level.getBelow(TurnLevel<State, Turn>);
  if (!game) return undefined;
  const way = await bitByBit(game.searchOn());
  return way ? playTurns(game.rules, way, touches, game.now) : startAgain;
}

/**
 * Wins the running level where chance has a say: looks at it before each touch. A turn takes so many
 * touches, and there are at most so many turns.
 */
export const playLive = <State, Turn>(
  touches: Touches<State, Turn>,
  { most, each }: { most: number; each: number },
): Solution =>
  Array.from({ length: most * each }, (_, i) => ({
    watch(level) {
      const game = level.getBelow(TurnLevel<State, Turn>);
      if (!game || game.hadEnd) return { wait: 0 };
      const [next] = (game.isFree && atOnce(game.searchOn())) || [];
      return next && touches(next, game.now)[i % each];
    },
  }));
