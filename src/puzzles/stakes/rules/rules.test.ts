import { expect, it } from 'vitest';
import { readGrid } from '../../../kit/board';
import { Crossing } from './Crossing';
import { FoodChain } from './FoodChain';
import { Ground } from './Ground';
import { type Outcome, outcomeOf } from './outcome';

/** Plays a drawing to its end: C wants S, S is afraid of W. */
const play = (Rules: typeof Crossing | typeof FoodChain, drawing: string): Outcome =>
  outcomeOf(new Rules(new Ground(readGrid(drawing))));

it.each<[string, typeof Crossing | typeof FoodChain, string, string]>([
  ['a wolf in a pit catches nobody beside it', Crossing, 'W . X S', 'won'],
  ['a wolf catches whoever stands beside him', Crossing, 'W . . S', 'lost'],
  ['a sheep crosses by boat, and no wolf follows', Crossing, 'S ~ ~\nB ~ W\n~ ~ i\n. C ~', 'won'],
  [
    'a wolf in a pit stays there when a boat lands',
    Crossing,
    'W X # S\n# # # B\n. . . ~\nC . . .',
    'won',
  ],
  ["sheep that can't get to a cabbage lose", Crossing, 'S i C', 'lost'],
  ['a chick that has its ball wins once the wolf is shut out', FoodChain, 'W i S . C', 'won'],
  ['a wolf behind a corner-to-corner fence is shut out', FoodChain, 'W i .\ni . S\n. . C', 'won'],
  ['a hunter must not get to the wolf either', FoodChain, 'H . W i S . C', 'lost'],
])('%s', (_, Rules, drawing, end) => {
  expect(play(Rules, drawing)).toBe(end);
});
