import { playTurns } from '../../kit/turns';
import type { Ideas, Solution } from '../../shell/solution';
import { fuelling } from './petrol';
import { type Pour, pouring } from './pour';
import * as riddles from './riddles';
import { tilt, turn } from './solutions';

const pours = (...pairs: (readonly [from: number, to: number])[]): Pour[] =>
  pairs.map(([from, to]) => ({ from, to }));

const fill = (...pairs: (readonly [number, number])[]): Solution =>
  playTurns(pouring(riddles.cups), pours(...pairs), turn);

export const ideas: Ideas = {
  Level_KAV_PourWater3: {
    'a bucket into a cup': fill([0, 3]),
    'a cup after the other': fill(
      [0, 2],
      [2, 3],
      [0, 2],
      [0, 4],
      [2, 0],
      [1, 2],
      [2, 0],
      [1, 2],
      [2, 0],
      [2, 5],
      [1, 2],
      [0, 2],
      [2, 1],
      [0, 2],
      [2, 1],
      [0, 2],
      [2, 1],
      [0, 3],
      [2, 6],
      [1, 2],
      [2, 6],
      [1, 2],
      [1, 4],
      [2, 5],
    ),
    'three litres into each cup': fill([0, 2], [2, 3], [0, 2], [2, 4], [1, 2], [2, 5]),
  },
  Level_KAV_PourWater4: {
    'a little, and once more': [...tilt(0, 20), { wait: 0.3 }, ...tilt(0, 25), { wait: 0.3 }],
    'half, and set upright again': [...tilt(0, 15, 30, 45, 30, 15, 0)],
    'far over': tilt(0, 30, 60, 90),
  },
  level_5: {
    'a drum into its car': playTurns(fuelling, pours([0, 4]), turn),
  },
};
