import type { Solution } from '../../shell/solution';
import { CELL, homeOf } from './places';

/**
 * Where the blocks lie, in their order: how often each is turned, and the column and row of its lower
 * left quarter, counted from the lower left corner of the board.
 */
const lay = (places: string): Solution =>
  places.split('  ').flatMap((place, index): Solution => {
    const [turns, x, y] = place.split(' ').map(Number);
    const home = homeOf(index);
    const target = { x: (x - 1) * CELL, y: (y - 1.5) * CELL };
    const taps = Array.from({ length: turns }, () => ({ tap: home, in: 'GameArea' }));
    return [...taps, { draw: [home, target], in: 'GameArea' }];
  });

export const solutions: Record<string, Solution> = {
  Level_lookPlayer_1: lay('0 0 0  0 0 1  0 0 2  0 2 0  0 2 1  0 2 2'),
  Level_lookPlayer_2: lay('0 0 0  1 0 2  0 2 -1  1 2 2  1 2 1  3 0 1'),
  Level_lookPlayer_3: lay('0 0 2  0 1 2  1 3 2  2 1 0  2 2 0  3 -1 0'),
  Level_lookPlayer_4: lay('1 1 2  0 1 0  1 3 0  3 0 0  0 0 2  1 3 2'),
  Level_lookPlayer_5: lay('0 0 2  3 2 2  0 1 2  2 1 0  2 2 0  3 -1 0'),
  Level_lookPlayer_6: lay('0 2 0  1 2 2  1 3 1  1 0 2  2 0 0  3 -1 1'),
};
