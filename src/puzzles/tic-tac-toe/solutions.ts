import { playLive, playOn, type Touches } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import type { Game, Move } from './game';
import { berthOf, placeOn } from './layout';

/** A sheep, and then a cell. */
export const placing: Touches<Game, Move> = ([one, cell]) => [
  { tap: berthOf(one, 'sheep'), in: 'area' },
  { tap: placeOn(cell), in: 'area' },
  { wait: 1.3 },
];

/** Which corner the second wolf takes is a matter of chance. */
export const solutions: Record<string, Solution> = {
  level_4: playLive(placing, { most: 5, each: 2 }),
};

export const wayOn = (level: Node) => playOn(level, placing);
