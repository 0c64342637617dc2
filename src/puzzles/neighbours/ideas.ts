import { playTurns } from '../../kit/turns';
import type { Ideas } from '../../shell/solution';
import { type Deed, MIDDLE, rulesOf } from './quarrel';
import { atFirst } from './solutions';
import { villages } from './villages';

const play = (name: string, ...deeds: Deed[]) =>
  playTurns(rulesOf(villages[name]), deeds, atFirst(villages[name]));

/** One after the other gets these plots. */
const housed = (name: string, ...plots: number[]) => {
  const settled = Object.keys(villages[name].residents ?? {}).length;
  return play(name, ...plots.map((plot, i): Deed => [settled + i, plot]));
};

export const ideas: Ideas = {
  Level_PIM_NearJudge1: {
    'the corners, the middle of the foot, and on': housed('Level_PIM_NearJudge1', 0, 16, 20, 18),
    'side by side in the last row': housed('Level_PIM_NearJudge1', 16, 17),
  },
  Level_PIM_NearJudge2: {
    'around the outside': housed('Level_PIM_NearJudge2', 7, 9, 11, MIDDLE),
    'on the inner ring': housed('Level_PIM_NearJudge2', 1, 3, 5, 7),
  },
  Level_PIM_NearJudge3: {
    'opposite each other, then the middle': housed('Level_PIM_NearJudge3', 1, 3, MIDDLE),
    'somebody goes out with the middle': play(
      'Level_PIM_NearJudge3',
      [2, MIDDLE],
      'pull',
      [0, 2],
      [1, 4],
    ),
  },
  Level_SU_NearJudge5: {
    'in the corners': housed('Level_SU_NearJudge5', 0, 4, 24, 20),
    'along the upper edge': housed('Level_SU_NearJudge5', 0, 1),
    'from the middle on': housed('Level_SU_NearJudge5', 12, 5, 0, 4, 24, 23),
  },
  Level_SU_NearJudge7: {
    'pigs inside, bees outside': housed('Level_SU_NearJudge7', MIDDLE, 1, 2, 3, 10),
    'pigs left, bees right': housed('Level_SU_NearJudge7', 2, 3, 8, 9, 5, 6, 11, 12),
  },
};
