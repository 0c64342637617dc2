import { fromEach } from '../../kit/fromEach';
import { middleOf } from '../../kit/meadow';
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Level_JOT_miGong } from './Level_JOT_miGong';
import { mazes } from './mazes';
import { slideFrom } from './rules';

/** Seconds for a swipe. */
const SWIPE = 0.15;
/** No maze needs so many. */
const MOST = 20;

/** The next swipe only; from then on the level itself shows each. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(Level_JOT_miGong);
  const waits = game?.wayOut.findIndex((side) => side !== null) ?? -1;
  const side = game?.wayOut[waits];
  if (!game || !side) return undefined;
  const { field, sheep } = game.given;
  const end = slideFrom(field.grid, sheep.cell, side).at(-1) ?? sheep.cell;
  const draw = [sheep.cell, end].map((at) => middleOf(field, at));
  const swipe = { draw, in: 'GameArea', seconds: SWIPE };
  return [waits > 0 ? { watch: look, shows: swipe } : swipe];
}

/** Nobody can know beforehand where the wolf will be: a player looks before each swipe. */
function look(level: Node): Move | undefined {
  const game = level.getBelow(Level_JOT_miGong);
  if (game?.hadEnd) return { wait: 0 };
  if (!game?.isResting) return undefined;
  const [move] = wayOn(level) ?? [];
  return move && 'draw' in move ? move : undefined;
}

export const solutions: Record<string, Solution> = fromEach(mazes, () =>
  Array.from({ length: MOST }, () => ({ watch: look })),
);
