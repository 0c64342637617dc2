import { type Move, type Solution, startAgain } from '../../shell/solution';
import type { Node } from '../../stage';
import { DuelLevel } from './DuelLevel';

/** More touches than any duel takes. */
const LONG = 60;

type Game = DuelLevel<unknown, unknown>;

/** The rest of a turn after which the player wins for certain. */
function goodTurn(game: Game): Solution | undefined {
  for (const turn of game.insight.winningTurns(game.now.board)) {
    const touches = game.touchesFor(turn);
    if (touches) return touches;
  }
  return undefined;
}

/** Plays to the end; what the opponent does can't be known before. */
export function playing(choose: (game: Game) => Solution | undefined): Solution {
  const watch = (level: Node): Move | undefined => {
    const game = level.getBelow(DuelLevel<unknown, unknown>);
    if (!game || game.hadEnd) return { wait: 0 };
    return game.isReady ? choose(game)?.[0] : undefined;
  };
  return Array.from({ length: LONG }, () => ({ watch }));
}

const win = playing(goodTurn);

export const solutions: Record<string, Solution> = {
  Level_KAV_GetCoin: win,
  Level_DU_JingJia: win,
  Level_REM_Drip: win,
  Level_REM_RatsPioneer: win,
};

/** The next turn; once the opponent grins only a new game helps. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(DuelLevel<unknown, unknown>);
  return game && (goodTurn(game) ?? startAgain);
}
