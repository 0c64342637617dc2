import type { Trip, Trips } from '../trip';

const chicks = (drawing: string, trip: Partial<Trip> = {}): Trip => ({
  drawing,
  cast: {
    A: ['chick', 'things/basketball'],
    B: ['chick', 'things/basketball'],
    C: ['chick', 'things/basketball'],
  },
  ways: [],
  ...trip,
});

/** On each line one follows the other, a second later. */
export const again: Trips = {
  // Only one of them leaves room behind him.
  Level_PIM_NewConenectLine11: chicks(
    `
    . . . B . . .
    . . . . . . .
    . . . . . . .
    . . . . . . .
    . A . . . a .
    . . . . . . .
    . . . . . . .
    . . . . . . .
    . . . b . . .
  `,
    { look: 'barn', ways: ['', '0,2 0,6'] },
  ),
  // A yard with two doors.
  Level_PIM_NewConenectLine12: chicks(
    `
    . . . . . . .
    . b . . . a .
    . # # . # # .
    . # . . . # .
    . # A . B # .
    . # . . . # .
    . # # . # # .
    . . . . . . .
    . . . . . . .
  `,
    { look: 'barn', ways: ['3,2.5 3,1.5', '3,5.5 3,7 0,7 0,2'] },
  ),
  // Three bridges, and the first one wants to the last one's place.
  Level_PIM_NewConenectLine13: chicks(
    `
    . . . . . . .
    . b . c . a .
    . . . . . . .
    . . . . . . .
    ~ = ~ = ~ = ~
    . . . . . . .
    . A . B . C .
    . . . . . . .
    . . . . . . .
  `,
    { ways: ['1,3 0,2 0,0 4,0', '3,5 3,3', '5,5 5,3'] },
  ),
  // Like a zip: half a second apart, both get over the same bridge.
  Level_PIM_NewConenectLine14: chicks(
    `
    . . . . . . .
    . a . . . b .
    . . . . . . .
    . . . . . . .
    ~ ~ ~ = ~ ~ ~
    . . . . . . .
    . . . . . . .
    . A . . . B .
    . . . . . . .
  `,
    { look: 'autumn', speed: 230, ways: ['3,5 3,3', '5,5 3,5 3,3'] },
  ),
};
