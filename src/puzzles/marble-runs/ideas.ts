import type { Ideas } from '../../shell/solution';
import type { Hung } from './runs';
import { runs } from './runs';
import { build } from './solutions';

const tries: Record<keyof typeof runs, Record<string, Hung[]>> = {
  level_12: {
    'only a way for the one that is to get home': [[1, 0]],
    'a stair to the right': [
      [1, 0],
      [1, 4],
      [1, 8],
    ],
    'one way for each, a row apart': [
      [1, 4],
      [1, 6],
    ],
    'one long way at the top': [
      [1, 0],
      [1, 1],
      [1, 2],
    ],
    'the troublemaker is sent to the left': [
      [1, 0],
      [5, 2],
    ],
  },
  level_11: {
    'each is sent to its side': [
      [2, 2],
      [5, 3],
    ],
    'one a row later': [
      [2, 2],
      [5, 7],
      [5, 10],
    ],
    'the same a row lower': [
      [1, 4],
      [5, 7],
    ],
    'the drum below the left one': [
      [3, 2],
      [5, 3],
    ],
    'a wide one instead of the small one': [
      [1, 1],
      [3, 3],
      [5, 10],
    ],
  },
  level_10: {
    'each is sent to its neighbour': [
      [2, 0],
      [5, 1],
      [2, 2],
      [5, 3],
    ],
    'by turns': [
      [2, 0],
      [5, 5],
      [2, 2],
      [5, 7],
    ],
    'drums for those who go left': [
      [2, 4],
      [2, 2],
      [3, 3],
      [3, 9],
    ],
  },
  level_13: {},
};

export const ideas: Ideas = Object.fromEntries(
  Object.entries(tries).map(([name, ways]) => [
    name,
    Object.fromEntries(
      Object.entries(ways).map(([play, way]) => [
        play,
        build(runs[name as keyof typeof runs], way),
      ]),
    ),
  ]),
);
