import type { Trip, Trips } from '../trip';

/** Many come, and the last one is waited for. */
const RUSH = 480;

const bees = (drawing: string, trip: Omit<Trip, 'drawing' | 'cast'>): Trip => ({
  drawing,
  cast: { A: ['things/bee', 'chick', 'things/hive'], B: ['things/bee', 'chick', 'things/hive'] },
  hosts: 'stung',
  speed: RUSH,
  ...trip,
});

/** One sets off, and comes with as many as he finds on his way. */
export const counted: Trips = {
  Level_PIM_NewConenectLine22: bees(
    `
    . . . a . . .
    . . . . . . .
    . 2 . . . . .
    . . . . . . .
    . . . ! . 3 .
    . . . . . . .
    . 1 . . . . .
    . . . . . . .
    . . . A . . .
  `,
    {
      bubbles: { 1: '+1', 2: '+2', 3: '+2' },
      danger: 'things/whirlwind-red',
      wanted: [6],
      ways: ['1,6 5,4 1,2'],
    },
  ),
  // The richer side belongs to the hungrier one.
  Level_PIM_NewConenectLine23: bees(
    `
    . a . . . b .
    . . . . . . .
    . . . 2 . . .
    . 1 . . . 1 .
    . . . 3 . . .
    . . . . . . .
    . 1 . . . 1 .
    . . . . . . .
    . A . . . B .
  `,
    {
      look: 'autumn',
      bubbles: { 1: '+1', 2: '+2', 3: '+3' },
      wanted: [6, 5],
      ways: ['1,6 3,4 1,3', '5,6 5,3 3,2'],
    },
  ),
  Level_PIM_NewConenectLine24: bees(
    `
    . . . . . . .
    . b . . . a .
    . . . . . . .
    . . . . . 5 .
    5 . . 4 . . .
    . . . . . . .
    . . . . . . .
    . . A . . B .
    . . . 4 . . .
  `,
    {
      bubbles: { 4: '+4', 5: '+5' },
      wanted: [10, 10],
      ways: ['3,4 5,3', '3,8 1,8.1 0,7 0,4'],
    },
  ),
};

/** The same with bubbles that multiply: what comes first matters. */
export const grown: Trips = {
  Level_PIM_NewConenectLine30: {
    drawing: `
      . . . a . . .
      . . . . . . .
      . 1 . . . . .
      . . . . . . .
      . . . . . 2 .
      . . . . . . .
      . 3 . . . . .
      . . . . . . .
      . . . A . . .
    `,
    cast: { A: ['sheep', 'hungryWolf'] },
    bubbles: { 1: '+2', 2: '+3', 3: 'x2' },
    wanted: [12],
    speed: 450,
    ways: ['5,6 5,4 1,2 1,6 3,4'],
  },
  Level_PIM_NewConenectLine31: {
    drawing: `
      . a . . . b .
      . . . . . . .
      . . . . . . .
      . 1 . 2 . 1 .
      . . . . . . .
      . . . . . . .
      . 3 . 2 . 3 .
      . . . . . . .
      . A . . . B .
    `,
    look: 'autumn',
    cast: { A: ['wolf', 'hunter'], B: ['sheep', 'hungryWolf'] },
    bubbles: { 1: '+2', 2: 'x2', 3: '+3' },
    wanted: [12, 12],
    speed: RUSH,
    ways: ['1,6 1,3 3,3 2,1.7', '5,6 5,3 4.3,3.7 3,6 4.2,5 6,2'],
  },
};
