/** S is a sheep in the dark. */
export const boards = {
  Level_lookPlayer_1: `
    . . . .
    . . . .
    S . . S
    . S . .
  `,
  Level_lookPlayer_2: `
    . . S .
    . . S .
    S S . .
    . . . .
  `,
  Level_lookPlayer_3: `
    . . . .
    . . . .
    . . . .
    S S S .
  `,
  Level_lookPlayer_4: `
    . S S S
    . S . .
    . . . .
    . . . .
  `,
  Level_lookPlayer_5: `
    . . . .
    . S . S
    . . . .
    S S S .
  `,
  Level_lookPlayer_6: `
    S . S .
    . . . .
    S . S .
    S . . S
  `,
};
