import type { Trips } from '../trip';

/** Where ways touch, all arrive at the same moment: no detour helps. */
export const inTime: Trips = {
  // The cow cuts the meadow in two, from fence to fence. But the lambs play hide-and-seek, and one of
  // them can't be seen.
  Level_PIM_NewConenectLine25: {
    drawing: `
      . . # a # . .
      . . . . . . .
      # . . . . . #
      B . . . . . b
      # . . . . . #
      . . . . . * .
      . . # A # . .
    `,
    cast: { A: ['wolf', 'sheep'], B: ['cow', 'things/sunflower'] },
    opening: '线不能交叉哦！',
    crash: '抓不到！\n我弟弟藏得更好！',
    speed: 400,
    ways: ['3,5 4.4,5', ''],
  },
  // An inner and an outer way around the pond.
  Level_PIM_NewConenectLine26: {
    drawing: `
      . . . . . . .
      . A . . . B .
      . . . . . . .
      . . ~ ~ ~ . .
      . . ~ ~ ~ . .
      . . ~ ~ ~ . .
      . . . . . . .
      . b . . . a .
      . . . . . . .
    `,
    cast: {
      A: ['girl', 'things/stone-block'],
      B: ['dog', 'things/ham'],
    },
    ways: ['4.5,2 5,2.6', '6,2 6.1,7.5 4.5,8.1'],
  },
  // Home is inside, and so is somebody else.
  Level_PIM_NewConenectLine27: {
    drawing: `
      . . . . . . .
      . A . . . b .
      . . . . . . .
      . # # # # # .
      . . a . . # .
      . . . . B # .
      . # # # # # .
      . . . . . . .
      . . . . . . .
    `,
    look: 'autumn',
    cast: { A: ['girl', 'things/stone-block'], B: ['rabbit', 'things/carrot'] },
    ways: ['0.1,2.5 0.1,3.6 0.8,4', '0.6,5 0.1,5.6 0.2,7 6,7 6.1,2.4'],
  },
  // Three ways lead around the same end of the river; who is to go inside must first get behind a cheese.
  Level_PIM_NewConenectLine34: {
    drawing: `
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . . . ~ . . .
      C . . ~ . . c
      . . . ~ . . .
      . b . ~ . B .
      A . . ~ a . .
      . . . ~ . . .
    `,
    look: 'autumn',
    cast: {
      A: ['rabbit', 'things/mooncake'],
      B: ['mouse', 'things/cheese'],
      C: ['sheep', 'things/cabbage'],
    },
    ways: [
      '0.3,8 1.5,8 2.1,7 2.1,2.7 2.6,2.1 3.4,2.1 3.9,2.7',
      '5,2.5 4.2,1.1 1.8,1.1 1,2.5',
      '0,1 0.9,0.1 5.1,0.1 6,1',
    ],
  },
};
