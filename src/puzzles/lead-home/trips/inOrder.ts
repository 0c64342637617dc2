import type { Trips } from '../trip';

/** The first letter must arrive first: whoever is too near has to take his time. */
export const inOrder: Trips = {
  Level_PIM_NewConenectLine6: {
    drawing: `
      . . . . . . .
      . a . . . b .
      . . . . . . .
      . . . . . . .
      . . . . . B .
      . . . . . . .
      . . . . . . .
      . A . . . . .
      . . . . . . .
    `,
    cast: { A: ['huntsman', 'hungryWolf'], B: ['sheep', 'things/cabbage'] },
    ways: ['', '6,6 5,7.5 3.5,6 3.5,3'],
  },
  Level_PIM_NewConenectLine7: {
    drawing: `
      . . . . . . .
      . a . b . c .
      . . . . . . .
      . . . . . C .
      . . . . . . .
      . . . B . . .
      . . . . . . .
      . A . . . . .
      . . . . . . .
    `,
    look: 'barn',
    cast: {
      A: ['mouse', 'things/cheese'],
      B: ['cat', 'things/fish'],
      C: ['dog', 'things/ham'],
    },
    ways: ['', '2.5,7.5 4,7.5 4,4', '6,5 6,8 5,8 5,5 4.6,3'],
  },
  // Both need the bridge, and the last one stands beside it.
  Level_PIM_NewConenectLine8: {
    drawing: `
      . . . . . . .
      . a . . . b .
      . . . . . . .
      . . . . . . .
      ~ ~ ~ ~ ~ = ~
      . . . . . . .
      . . . . . B .
      . . . . . . .
      . A . . . . .
    `,
    cast: { A: ['policeman', 'thief'], B: ['king', 'things/treasure'] },
    ways: ['3.5,5.5 5,5 5,3', '6,8 2.5,8 4,6.6 5,5 5,3'],
  },
  // The dog is a little too near to his ham, unless he takes the long way around everything.
  Level_PIM_NewConenectLine9: {
    drawing: `
      . . . . . . b
      . # a # . # .
      . # # # . # .
      . # . . . # .
      . # . # # # .
      . # A # # # .
      . # # # # # .
      . # # # # # .
      . . . . . . B
    `,
    look: 'street',
    cast: { A: ['man', 'things/house'], B: ['dog', 'things/ham'] },
    speed: 430,
    ways: ['2,3 4,3 4,0 2,0', '0,8 0,0'],
  },
};
