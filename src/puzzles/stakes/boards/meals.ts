import type { Board } from '../prefab';

const chicks = { S: 'chick', C: 'things/basketball' } as const;

/** The chicks get to their ball, and nobody gets to the chicks. */
export const meals: Readonly<Record<string, Board>> = {
  // As many stakes as one likes, but the chick wants to get to its ball.
  level_lrcm_1: {
    stakes: 50,
    ...chicks,
    drawing: `
    . . W . . . . . . . W . .
    . . . . . . . . . . . . .
    . . . . . . W . . . . . .
    . . . . . . . . . . . . .
    Y . . . . . . . . . . . Y
    # # . . . . . . . . . # #
    # # # . . . . . . . # # #
    # # # + + + + + + + # # #
    # # # . . . . . . . # # #
    # # . . . . . . . . . # #
    . . . . . . . . . . . . .
    . . S . . . . . . . . . .
    . . . . . . . . . . C . .
    . . . . . . . . . . . . .
    . . . . . . o . . . . . .`,
  },
  // The way to the ball leads through a yard that is not empty.
  level_lrcm_2: {
    stakes: 6,
    ...chicks,
    drawing: `
    . . . . . # . . . . . + W
    . . . . . # . . . . . . +
    . . S . . # . . . . . . .
    . . . . . . . . . . . . .
    . . . . . . . . . . . . .
    . . . . . # . . . . . . .
    # + + # # # # . . # # # #
    . . . . . # . . . . . . .
    . . . . . + . . . . . . .
    . . . . . + . . . . C . .
    . W . . . # . . . . . . .
    . . . . . # . . . . . . .
    . . . . . # . . . . . . .`,
  },
};
