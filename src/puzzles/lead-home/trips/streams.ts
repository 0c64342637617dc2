import type { Trip, Trips } from '../trip';

const bees = (drawing: string, trip: Partial<Trip> = {}): Trip => ({
  drawing,
  cast: {
    A: ['things/bee', 'chick', 'things/hive'],
    B: ['things/bee', 'chick', 'things/hive'],
    C: ['things/bee', 'chick', 'things/hive'],
  },
  hosts: 'stung',
  ways: [],
  ...trip,
});

/** From each start one follows the other, so that ways must not cross at all. */
export const streams: Trips = {
  Level_PIM_NewConenectLine15: {
    drawing: `
      . . . . . . .
      . b . . . a .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . A . . . B .
      . . . . . . .
      . . . . . . .
    `,
    look: 'street',
    cast: {
      A: ['things/basketball', 'things/hoop', 'man'],
      B: ['things/ball-blue', 'things/hoop', 'man'],
    },
    ways: ['', '6,5.5 6.2,0.5 4.5,0'],
  },
  // Both lambs are behind the same gap.
  Level_PIM_NewConenectLine16: {
    drawing: `
      . . . . . . .
      . A . . . B .
      . . . . . . .
      # # . . . # #
      . . . . . . .
      . . . # . . .
      . b . # . a .
      . . . # . . .
      . . . . . . .
    `,
    look: 'autumn',
    cast: { A: ['wolf', 'sheep'], B: ['fox', 'rabbit'] },
    calls: { A: '我要去抓小羊！', B: '我要去抓兔子！' },
    ways: ['3,3 4,5', '4,2.5 4.2,3.2 5,4 6,5 6,7 5,8 3,8 1.5,7.5'],
  },
  // Cars whose garages stand the wrong way round.
  Level_PIM_NewConenectLine17: {
    drawing: `
      . . . . . . .
      . . . . . . .
      . d . c . b .
      . . . . . . .
      . . . . . . .
      . . . . . . .
      . B . C . D .
      . . . . . . .
      . . . . . . .
    `,
    look: 'street',
    cast: {
      B: ['things/car-top-yellow', 'parking'],
      C: ['things/car-top-blue', 'parking'],
      D: ['things/car-top-red', 'parking'],
    },
    ways: ['3,7 4,6.5', '', '6,1.5 4.5,1 2,1'],
  },
  // Each hive is behind the other one's chick.
  Level_JOT_NewConLine20: bees(
    `
    . . . . . . .
    . . . A . . .
    . . . . . . .
    . . . b . . .
    . . . . . . .
    . . . a . . .
    . . . . . . .
    . . . B . . .
    . . . . . . .
  `,
    { ways: ['2,3', '4,5'] },
  ),
  // Whirlwinds blow where one would like to fly.
  Level_JOT_NewConLine21: bees(
    `
    . . . . . . .
    . A . . . B .
    . . . . . . .
    . . . . . . .
    . ! . . . ! .
    . . . ! . . .
    . . . . . . .
    . b . . . a .
    . . . . . . .
  `,
    { look: 'autumn', ways: ['4,4', '6,4 6.1,7.5 4.5,8.1'], danger: 'things/whirlwind-red' },
  ),
  // Three in a ring around three.
  Level_JOT_NewConLine22: bees(
    `
    . . . . . . .
    . . . . . . .
    . . . B . . .
    . . . . . . .
    c . . . . . a
    . . A . C . .
    . . . . . . .
    . . . b . . .
    . . . . . . .
  `,
    { ways: ['3,4.3 4,3.9 5,3.9', '1,4.4 1,5.4 1.5,6.2', '4,7.7 2.5,8.1 0.2,6.7'] },
  ),
  // Whoever comes too near to the wrong chick stays there.
  Level_PIM_NewConenectLine20: bees(
    `
    . . . . . . .
    . . A . B . .
    . . . . . . .
    # . # # # . #
    . . . . . . .
    . b . . . a .
    . . . . . . .
    # # # . # # #
    . . . . . . .
  `,
    { look: 'autumn', ways: ['4.5,2.1 5,2.6', '2,0 0.8,0.5'], wanted: [4, 4] },
  ),
  Level_PIM_NewConenectLine21: bees(
    `
    . . . . . . .
    . . C . A . .
    . . . . . . .
    . . . . . . .
    # # a b c # #
    . . . . . . .
    . . . ~ . . .
    . . ~ ~ ~ . .
    . . . B . . .
  `,
    { ways: ['4,0 2,0 1,1', '1,8 0.8,6.5 1.6,5.3 3,5.2', '3.2,2.5'], wanted: [4, 4, 4] },
  ),
};
