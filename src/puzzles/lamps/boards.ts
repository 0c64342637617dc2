export interface LampBoard {
  /** S is a sheep in the dark. */
  map: string;
  /**
   * One way to fill it: for each block how often it is turned, and the column and row of its lower
   * left quarter, counted from the lower left corner of the board.
   */
  plan: string;
}

export const boards: Readonly<Record<string, LampBoard>> = {
  Level_lookPlayer_1: {
    map: `
      . . . .
      . . . .
      S . . S
      . S . .
    `,
    plan: '0 0 0  0 0 1  0 0 2  0 2 0  0 2 1  0 2 2',
  },
  Level_lookPlayer_2: {
    map: `
      . . S .
      . . S .
      S S . .
      . . . .
    `,
    plan: '0 0 0  1 0 2  0 2 -1  1 2 2  1 2 1  3 0 1',
  },
  Level_lookPlayer_3: {
    map: `
      . . . .
      . . . .
      . . . .
      S S S .
    `,
    plan: '0 0 2  0 1 2  1 3 2  2 1 0  2 2 0  3 -1 0',
  },
  Level_lookPlayer_4: {
    map: `
      . S S S
      . S . .
      . . . .
      . . . .
    `,
    plan: '1 1 2  0 1 0  1 3 0  3 0 0  0 0 2  1 3 2',
  },
  Level_lookPlayer_5: {
    map: `
      . . . .
      . S . S
      . . . .
      S S S .
    `,
    plan: '0 0 2  3 2 2  0 1 2  2 1 0  2 2 0  3 -1 0',
  },
  Level_lookPlayer_6: {
    map: `
      S . S .
      . . . .
      S . S .
      S . . S
    `,
    plan: '0 2 0  1 2 2  1 3 1  1 0 2  2 0 0  3 -1 1',
  },
};
