import type { Board } from '../prefab';

const chicks = { S: 'chick', C: 'things/basketball' } as const;

/** The chicks get to their ball, and nobody gets to the chicks. */
export const meals: Readonly<Record<string, Board>> = {
  // As many stakes as one likes, but a wolf has its den beside the way to the ball.
  level_lrcm_1: {
    stakes: 50,
    ...chicks,
    drawing: `
    . . . . . . . . . # . . .
    . . S . . . . . . # . . .
    . . . . . . . . . + . . .
    . . . . . . . . . + . . W
    . . Y . . . . . . # . . .
    # # # . . . # # # # . . .
    . W + . . . # # # # . . .
    # # # . . . # # # # . . .
    . . . . . . . . . # . . .
    . . . . . . . . . # . . .
    . . . . . . . o . + . . W
    . . . . . . . . . + . . .
    . . C . . . . . . # . . .
    . . . . . . . . . # . . .`,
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
