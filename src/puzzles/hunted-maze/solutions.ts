import { cellWith } from '../../kit/board';
import { middleOf } from '../../kit/meadow';
import { readWay } from '../../shell/input';
import type { Solution } from '../../shell/solution';
import { fieldOf, mazes } from './mazes';
import { slideFrom } from './rules';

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
  Level_JOT_migong_1: slides(mazes.Level_JOT_migong_1, '---RDR-U-LD', 0.5),
  Level_JOT_migong_2: slides(mazes.Level_JOT_migong_2, 'RDUR-DLDLD', 0.45),
  Level_JOT_migong_3: slides(mazes.Level_JOT_migong_3, 'DLD-L-URDRDR', 0.45),
  Level_JOT_migong_4: slides(mazes.Level_JOT_migong_4, 'DLD-RURULD--L', 0.45),
  Level_JOT_migong_5: slides(mazes.Level_JOT_migong_5, 'DLULRUDLDUL', 0.5),
};
