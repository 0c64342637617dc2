import type { Board } from '../prefab';

/** Keep the wolves from the sheep. */
export const fold: Readonly<Record<string, Board>> = {
  // One gap in the hedge.
  level_gongzhu_1: {
    stakes: 4,
    drawing: `
    # # # # # # # # # # #
    # . . . . . . . . . #
    # . . . . W . . . . #
    # . . . . . . . . . #
    # # # # . . . # # # #
    # # # # . . . # # # #
    # # # # + + + # # # #
    # # # # . . . # # # #
    # . . . . . . . . . #
    # . . S . . . S . . #
    # . . . . . . . . . #
    # # # # # # # # # # #`,
  },
  // A bridge takes no stake, its end does.
  level_gongzhu_2: {
    stakes: 3,
    drawing: `
    . . . . . . . . . . .
    . Y . . . . . . . . .
    . . . W . . . . . . Y
    . . . . . . . . . . .
    . . . . . . + + . . .
    ~ ~ ~ ~ ~ ~ = = ~ ~ ~
    ~ ~ ~ ~ ~ ~ = = ~ ~ ~
    . . . . . . . . . . .
    . . . . . . . . S . .
    . . S . . . . . . . .
    Y . . . . S . . . o .
    . . . . . . . . . . .`,
  },
  // Somebody has gone home before the fence was ready.
  level_gongzhu_3: {
    stakes: 3,
    drawing: `
    . . . . . . . . . . .
    . . . . . . . . W . .
    . Y . . . . . . . . .
    . . . . . . . . . . .
    . . . . . . . . i i i
    i i . . . . i i . . .
    . . i i + + . . . . .
    . . . . . . . . . . .
    . . . . . . . . . . .
    . . S . . . . S . . Y
    . . . . . S . . . . .
    . . . . . . . . . . .`,
  },
  // Not the sheep belong behind a fence.
  level_gongzhu_4: {
    stakes: 5,
    drawing: `
    . . . . . . . . . . .
    . S . . . . . . . S .
    . . . . . . . . . . .
    . . . . Y . . . . . .
    . . . . . + . . . . .
    . . . . + W + . . . .
    . . . . . + . . . . .
    . . . . . . . . o . .
    S . . . . . . . . . .
    . . . Y . . . . . S .
    . . . . . S . . . . .
    . . . . . . . . . . .`,
  },
  // Across a corner the fence is shortest.
  level_gongzhu_5: {
    stakes: 5,
    drawing: `
    . . . . . . . . . . .
    . W . . . . . . . W .
    . . . . . . . . . . .
    . . . Y . . . . . . .
    . . . . . . . . . . .
    . . . . . . . . . . .
    . . . . . . . . Y . .
    . . . . . . . . . . .
    . . . . . . . . . . +
    . . . . . . . . . + S
    . W . . . . . . + S .
    . . . . . . . + S . .`,
  },
};
