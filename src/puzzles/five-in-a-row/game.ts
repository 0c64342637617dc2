/** A cell by its row and column, from the upper left. */
export type Cell = readonly [row: number, column: number];

export const FREE = 0;
export const BLACK = 1;
export const WHITE = 2;

export const SIZE = 8;

/** How the game stands: black is to move. */
export const start = `
  ........
  ...o.x..
  ...xoo..
  .oxxxo..
  ...x.oo.
  ..xx.o..
  ...o....
  ........
`
  .trim()
  .split(/\s+/)
  .map((row) => [...row].map((sign) => '.xo'.indexOf(sign)));

/** Black lacks the last two of its five. */
export const blackFive: readonly Cell[] = [
  [3, 4],
  [4, 3],
  [5, 2],
  [6, 1],
  [7, 0],
];
export const lacking = blackFive.slice(3);

/** White always finds one of these, each completed by one stone. */
export const whiteFives: readonly { last: Cell; five: readonly Cell[] }[] = [
  {
    last: [0, 2],
    five: [
      [0, 2],
      [1, 3],
      [2, 4],
      [3, 5],
      [4, 6],
    ],
  },
  {
    last: [5, 7],
    five: [
      [1, 3],
      [2, 4],
      [3, 5],
      [4, 6],
      [5, 7],
    ],
  },
  {
    last: [6, 5],
    five: [
      [2, 5],
      [3, 5],
      [4, 5],
      [5, 5],
      [6, 5],
    ],
  },
];
