import type { Trips } from '../trip';

/** A bush that has eyes, and a river with somebody in it. */
export const watched: Trips = {
  Level_KAV_NewConenectLine7: {
    drawing: `
      . . . a . . .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . . . ! . . .
      . . . . . . .
      . . . . . . .
      . . . A . . .
      . . . . . . .
    `,
    cast: { A: ['thief', 'things/money-bag'] },
    danger: 'watcher',
    ways: ['1.4,4'],
  },
  Level_KAV_NewConenectLine8: {
    drawing: `
      . . . a . . .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      ~ ~ ~ ? ~ ~ ~
      . . . . . . .
      . . . . . . .
      . . . A . . .
      . . . . . . .
    `,
    cast: { A: ['thief', 'things/money-bag'] },
    danger: 'crocodile',
    ways: [''],
  },
};

/** Nothing may be left lying. */
export const picking: Trips = {
  Level_PIM_NewConenectLine32: {
    drawing: `
      . . . . . . .
      . b . . . a .
      . . . . . . .
      . 1 . . . 1 .
      . . . 1 . . .
      . 1 . . . 1 .
      . . . . . . .
      . A . . . B .
      . . . . . . .
    `,
    cast: { A: ['pig', 'things/house'], B: ['sheep', 'things/house'] },
    bubbles: { 1: '' },
    ways: ['1,5 3,4 5,3', '5,5 6.1,4 6,0.1 2,0 0.1,0.4 0,2.5 1,3'],
  },
};
