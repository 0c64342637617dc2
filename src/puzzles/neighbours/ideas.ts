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
    'the first one on the moon': housed('Level_PIM_NearJudge1', 24, 1, 7, 13, 17, 21),
    'two on one hill': housed('Level_PIM_NearJudge1', 0, 3),
    'one on each hill, the last one on the last': housed(
      'Level_PIM_NearJudge1',
      1,
      7,
      13,
      17,
      21,
      23,
    ),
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
    'around the puddle': housed('Level_SU_NearJudge5', 15, 16, 21),
    'around the pig with wings': housed('Level_SU_NearJudge5', 9, 8, 3),
    'beside a pig': housed('Level_SU_NearJudge5', 12),
  },
  Level_SU_NearJudge7: {
    'pigs inside, bees outside': housed('Level_SU_NearJudge7', MIDDLE, 1, 2, 3, 10),
    'pigs left, bees right': housed('Level_SU_NearJudge7', 2, 3, 8, 9, 5, 6, 11, 12),
  },
};
