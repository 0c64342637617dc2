import { expect, it } from 'vitest';
import { readGrid } from '../board';
import { findWay } from './findWay';

it.each([
  ['the goal itself is the last cell', 'S G', [1]],
  ['above comes before below', '. . .\nS # G\n. . .', [0, 1, 2, 5]],
  ['nobody slips through between two corners', 'S #\n# G', []],
  [
    'he winds along the straight line, though the way around is shorter',
    `
    . . . . . . . . .
    . # # # # # # # .
    . # . . . # . . .
    S # . # . # . # G
    . . . # . . . # .
    . # # # # # # # .`,
    [36, 37, 38, 29, 20, 21, 22, 31, 40, 41, 42, 33, 24, 25, 26, 35],
  ],
])('%s', (_, drawing, way) => {
  const grid = readGrid(drawing);
  const cellOf = (sign: string) => grid.signs.indexOf(sign);
  expect(findWay(grid, cellOf('S'), cellOf('G'), (cell) => grid.signs[cell] !== '#')).toEqual(way);
});
