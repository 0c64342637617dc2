import type { Board } from '../prefab';

/** Sheep cross the water to their cabbages, and wolves fall into pits. */
export const crossings: Readonly<Record<string, Board>> = {
  // Who closes the bridge keeps the sheep from their cabbages.
  level_xycc_1: {
    stakes: 3,
    drawing: `
    . . . . . . . . . . .
    . . S . . . . . . . .
    . . . . . . Y . S . .
    . . . . . . . . . . .
    ~ ~ = = ~ ~ ~ ~ ~ ~ ~
    ~ ~ = = ~ ~ ~ ~ ~ ~ ~
    . . . . . . # . . . .
    . . . . . . # . . . .
    . C . . . . + . . W .
    . . . . . . + . . . .
    . . . . C . # . . . .
    . . C . . . # . . . .`,
  },
  // The wolf over there can wait until the boat comes.
  level_xycc_2: {
    stakes: 3,
    drawing: `
    . . . . # . . . . . .
    . C . . # # . . . . .
    . . . . . # . . . W .
    . . . . . + . . . . .
    . . C . . + . . . . .
    . . . . . . # . . . .
    ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~
    ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~
    ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~
    ~ ~ ~ B ~ ~ ~ ~ ~ ~ ~
    . . . . . . . . . . .
    . . . . . . . . . . .
    . . . . . . S . . . .
    . Y . . . . . . . o .`,
  },
  // There is a way round the pits on either side.
  level_xianjing_1: {
    stakes: 2,
    drawing: `
    # # # # # # # # # # #
    # . . . . . . . . . #
    # . S . . . . . S . #
    # . . . . . . . . . #
    # . . . . . . . . . #
    # # . . . . . . . # #
    # # + X X X X X + # #
    # # . . . . . . . # #
    # . . . . . . . . . #
    # . . . . . . . . . #
    # . W . . . . . W . #
    # . . . . . . . . . #
    # # # # # # # # # # #`,
  },
  // The straight way is free, the other one has pits.
  level_xianjing_2: {
    stakes: 2,
    drawing: `
    # # # # # # # # # # #
    # . . . . . . . . . #
    # . S . . . . S . . #
    # . . . . . . . . . #
    # . . . . . . . . . #
    # . . # # # # . . # #
    # X X # # # # + + # #
    # . . # # # # . . # #
    # . . . . . . . . . #
    # . . . . . . . . . #
    # . . . . . . W . . #
    # . . . . . . . . . #
    # # # # # # # # # # #`,
  },
  // Four doors, two of them with a surprise.
  level_xianjing_3: {
    stakes: 2,
    drawing: `
    . . . . . . . . . . .
    . . . . . W . . . . .
    . . . . . . . . . . .
    . . # # # + # # # . .
    . . # . . . . . # . .
    . . # . . S . . # . .
    . . X . . . . . X . .
    . . # . . S . . # . .
    . . # . . . . . # . .
    . . # # # + # # # . .
    . . . . . . . . . . .
    . . . . . W . . . . .
    . . . . . . . . . . .`,
  },
  // Three lanes; the wolves would take the last one last.
  level_xianjing_4: {
    stakes: 3,
    drawing: `
    # # # # # # # # # # # # #
    # . . S . . . . . S . . #
    # . . . . . . . . . . . #
    # . # # # . # # . . # . #
    # . # # # . # # . . # . #
    # . # # # . # # . . # X #
    # . # # # + # # + + # . #
    # X # # # . # # . . # . #
    # . # # # . # # . . # . #
    # . . . . . . . . . . . #
    # . . . W . . . W . . . #
    # . . . . . . . . . . . #
    # # # # # # # # # # # # #`,
  },
  // As many stakes as one likes, but none holds in the planks, and there is a wolf in either porch.
  level_xianjing_5: {
    stakes: 50,
    drawing: `
    . . . . . . . . . . . . .
    . W . . . . . . . . . W .
    . . . . # # . # # . . . .
    . . . . # W . . # . . . .
    . . . # # + # # # # . . .
    . . . # = = = = = # . . .
    . . . X = S = S = X . . .
    W . . # = = = = = # . . W
    . . . # = = = = = # . . .
    . . . X = = S = = X . . .
    . . . # = = = = = # . . .
    . . . # # # # + # # . . .
    . . . . # . . W # . . . .
    . W . . # # . # # . . W .
    . . . . . . . . . . . . .`,
  },
};
