import type { Trips } from '../trip';

/** All set off at once; whoever goes a longer way comes later. */
export const together: Trips = {
  // Around a pond.
  Level_PIM_NewConenectLine1: {
    drawing: `
      . . . a . . .
      . . . . . . .
      . . . . . . .
      . ~ ~ ~ ~ ~ .
      . ~ ~ ~ ~ ~ .
      . ~ ~ ~ ~ ~ .
      . . . . . . .
      . . . A . . .
      . . . . . . .
    `,
    cast: { A: ['sheep', 'things/cabbage'] },
    ways: ['1,6.3 0,5 0,3 1,1.7'],
    guide: true,
  },
  // Their straight ways cross in the middle.
  Level_PIM_NewConenectLine2: {
    drawing: `
      . . . . . . .
      . b . . . a .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . A . . . B .
      . . . . . . .
    `,
    look: 'barn',
    cast: { A: ['cat', 'things/fish'], B: ['dog', 'things/ham'] },
    ways: ['', '2,6.6 0.7,4.5'],
  },
  // Both come to the bridge at the same moment, one from each side.
  Level_PIM_NewConenectLine3: {
    drawing: `
      . . . . . . .
      . . B . a . .
      . . . . . . .
      . . . . . . .
      ~ ~ ~ = ~ ~ ~
      . . . . . . .
      . . . . . . .
      . . A . b . .
      . . . . . . .
    `,
    cast: { A: ['rabbit', 'things/carrot'], B: ['monkey', 'things/banana'] },
    ways: ['3,5 3,3', '0,2 1,3 3,3 3,5'],
  },
  // Chicks that all want to be the first.
  Level_PIM_NewConenectLine4: {
    drawing: `
      . . . . . . .
      . . . a . . .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . A . . . A .
      . . . A . . .
      . . . . . . .
    `,
    look: 'barn',
    cast: { A: ['chick', 'things/hen'] },
    ways: ['0,6.3 0,2 1,0.8', '6.1,5 6,2.4', ''],
  },
  // One gap in the hedge, and a snake where one could step aside.
  Level_PIM_NewConenectLine5: {
    drawing: `
      . . . . . . .
      . b . . . a .
      . . . . . . .
      # # # . # # #
      . . . . . . .
      . . . . . . .
      . . . ! . . .
      . A . . . B .
      . . . . . . .
    `,
    look: 'autumn',
    cast: { A: ['pig', 'things/watermelon'], B: ['mouse', 'things/cheese'] },
    danger: 'things/snake-red',
    ways: ['3,4 3,2', '6,6 6,5 3,4 3,2'],
  },
};
