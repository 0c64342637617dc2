import { cellWith } from '../../kit/board';
import { middleOf } from '../../kit/meadow';
import { readWay } from '../../shell/input';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Level_JOT_miGong } from './Level_JOT_miGong';
import { fieldOf, mazes } from './mazes';
import { slideFrom, WOLF_STEP } from './rules';

/** Seconds for a swipe. */
const SWIPE = 0.15;

/**
 * Swipes as letters, one every so many seconds; "-" waits for the wolf. They go along the sheep's
 * way, so that a tip shows where it leads.
 */
function slides(map: string, way: string, rhythm: number): Solution {
  const field = fieldOf(map);
  let cell = cellWith(field.grid, 'S');
  return way.split('').flatMap((letter): Solution => {
    if (letter === '-') return [{ wait: 0.25 }];
    const [direction] = readWay(letter);
    const from = cell;
    cell = slideFrom(field.grid, cell, direction).at(-1) ?? cell;
    const draw = [from, cell].map((at) => middleOf(field, at));
    return [{ draw, in: 'GameArea', seconds: SWIPE }, { wait: rhythm - SWIPE }];
  });
}

export const solutions: Record<string, Solution> = {
  Level_JOT_migong_1: slides(mazes.Level_JOT_migong_1, 'RDRULD', 0.5),
  Level_JOT_migong_2: slides(mazes.Level_JOT_migong_2, 'RDUR-DLDLD', 0.45),
  Level_JOT_migong_3: slides(mazes.Level_JOT_migong_3, 'DLD-L-URDRDR', 0.45),
  Level_JOT_migong_4: slides(mazes.Level_JOT_migong_4, 'DLD-RURULD--L', 0.45),
  Level_JOT_migong_5: slides(mazes.Level_JOT_migong_5, 'DLULRUDLDUL', 0.5),
};

/** The next swipe only; from then on the level itself shows each. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(Level_JOT_miGong);
  const waits = game?.wayOut.findIndex((side) => side !== null) ?? -1;
  const side = game?.wayOut[waits];
  if (!game || !side) return undefined;
  const { field, sheep } = game.given;
  const end = slideFrom(field.grid, sheep.cell, side).at(-1) ?? sheep.cell;
  const draw = [sheep.cell, end].map((at) => middleOf(field, at));
  return [{ wait: waits * WOLF_STEP }, { draw, in: 'GameArea', seconds: SWIPE }];
}
