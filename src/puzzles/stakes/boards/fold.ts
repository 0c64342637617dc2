import type { Board } from '../prefab';

const catAndMouse = { look: 'barn', W: 'hungryCat', S: 'mouse' } as const;

/** Keep the wolves from the sheep. */
export const fold: Readonly<Record<string, Board>> = {
  // One gap in the hedge.
  level_gongzhu_1: {
    stakes: 5,
    guide: true,
    drawing: `
    # # # # # # # # # # # #
    # . . . . . . . . . . #
    # . . . . . . W . . . #
    # . . . . . . . . . . #
    # . . . . . . . . . . #
    # # # # . . . . # # # #
    # # # # + + + + # # # #
    # # # # . . . . # # # #
    # . . . . . . . . . . #
    # . . S . . . . . . . #
    # . . . . . . S . . . #
    # . . . . . . . . . . #
    # # # # # # # # # # # #`,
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
  // Somebody has gone home before the fence was ready, at both ends. Where it only slants it is no gap.
  level_gongzhu_3: {
    stakes: 3,
    squeeze: [
      [2, 5],
      [1, 6],
    ],
    drawing: `
    . . . . . . . . . . .
    . . . . . . . . W . .
    . Y . . . . . . . . .
    . . . . . . . . . . .
    . . . . . . . . i i +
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
  // One gap in the wall, but who is shut in there with the sheep?
  level_gongzhu_6: {
    stakes: 3,
    drawing: `
    . . . . . . . . . . .
    . . W . . . . . W . .
    . . . . . . . . . . .
    . . . . . . . . . . .
    o o o o . . . o o o o
    . . . . . . . . . . .
    . . . . . . . . . . .
    . . . . . . . . D . .
    . . . . . . . . . . .
    # # # # # # . . . . .
    . . . . . + . . . . .
    . S . . . + . . . . Y
    . . . S . + . . . . .`,
  },
  // Three bridges, but the wolf's own land has a neck.
  level_gongzhu_7: {
    stakes: 2,
    drawing: `
    . . . . . . . . . . . . .
    . S . . . . . . . . . S .
    . . . . . . . . . . . . .
    ~ ~ = ~ ~ ~ = ~ ~ ~ = ~ ~
    ~ ~ = ~ ~ ~ = ~ ~ ~ = ~ ~
    . . . . . . . . . . . . .
    . . Y . . . . . . . . o .
    ~ ~ ~ ~ . . . . . ~ ~ ~ ~
    ~ ~ ~ ~ ~ + + ~ ~ ~ ~ ~ ~
    ~ ~ ~ ~ ~ . . ~ ~ ~ ~ ~ ~
    ~ ~ . . . . . . . . ~ ~ ~
    ~ . . . W . . . . . . ~ ~
    ~ . . . . . . W . . . ~ ~
    ~ ~ . . . . . . . . ~ ~ ~`,
  },
  // Two sheep can share a stake.
  level_gongzhu_8: {
    stakes: 7,
    drawing: `
    . . . . . . . . . . .
    . W . . . . . . . W .
    . . . . . . . . . . .
    . . . . Y . . . . . .
    . . . . . . . . . . .
    . . . . + . + . . . .
    . . . + S + S + . . .
    . . . . + . + . . . .
    . . . . . . . . . . .
    . . o . . . . . Y . .
    . . . . . . . . . . .
    . W . . . . . . . W .
    . . . . . . . . . . .`,
  },
  // All ways through the hedges lead over one spot.
  level_gongzhu_9: {
    stakes: 1,
    drawing: `
    . . . . . . . . . . . . .
    . # # # . # # # # # # # .
    . # W . . . . . # . . # .
    . # . # # # # . . . # # .
    . . . # . . # # # . # . .
    . # . . . . . . # . . . #
    . # # # # . # . # # # . #
    . . . . # . # . . . . . .
    # # # . # . # # # # # . .
    . . # . . . . . W # . + .
    . # # # # # # # # # . . #
    . . . S . . . . . . . S .
    . . . . . . . . . . . . .`,
  },
  // A den with a mouth, and one who sleeps by the pond.
  level_gongzhu_10: {
    stakes: 4,
    drawing: `
    # # # # # # . . . . . . .
    # . . . . # # . . . . S .
    # . W . . . + . . . . . .
    # . . . W . + . . . . . .
    # # . . . # # . . . Y . .
    # # # # # # . . . . . . .
    . . . . . . . . . . . . .
    . S . . . . . . . . . . .
    . . . . . o . . . S . . .
    . . . . . . . . . . . . .
    . . Y . . . . . . . ~ ~ ~
    . . . . . . . . . ~ ~ ~ ~
    . S . . . . . . . + W ~ ~
    . . . . . . . . . . + ~ ~`,
  },
  // Neither old fence is worth mending; half of each is.
  level_gongzhu_11: {
    stakes: 3,
    drawing: `
    . . . . . . . . . . . . .
    . . W . . . . . . . W . .
    . . . . . . . . . . . . .
    . . . . . . . . . . . . .
    i . i . i . i i i + i i i
    . . . . . . i . . . . . .
    . . . . . . + . . . . . .
    . . Y . . . i . . . . o .
    . . . . . . i . . . . . .
    i i + i i i i . i i . i .
    . . . . . . . . . . . . .
    . . . . . . . . . . . . .
    . S . . . S . . . . S . .
    . . . . . . . . . . . . .`,
  },
  // Mouse holes.
  level_gongzhu_Cat_1: {
    stakes: 4,
    ...catAndMouse,
    drawing: `
    . . . . . . . . . . .
    . . W . . . . . Y . .
    . . . . . . . . . . .
    . . . . . . . . W . .
    . Y . . . . . . . . .
    # # . # # # . # # . #
    # # + # # # + # # + #
    # # . # # # . # # . #
    . . . . . . . . . . .
    . . . . . . . . . . .
    . . S . . . . . S . .
    . . . . . o . . . . .
    . . . . S . . . . . .`,
  },
  // Somebody left a bucket where the milk was spilt.
  level_gongzhu_Cat_2: {
    stakes: 2,
    ...catAndMouse,
    drawing: `
    . . . . . . . . . . .
    . S . . . ~ ~ ~ . . .
    . . . . ~ ~ ~ ~ ~ . .
    . . . . . ~ ~ ~ . . S
    . . S . . . ~ . . . .
    . . . . . . . . . . .
    ~ ~ . . . . . . . . .
    ~ ~ ~ . + Y + . ~ ~ ~
    ~ ~ ~ ~ . . . ~ ~ ~ ~
    ~ ~ ~ . . . . ~ ~ ~ ~
    ~ . . . W . . . . . ~
    . . . . . . W . . . .
    . . W . . . . . . . .`,
  },
  // A cheese is as good as a stake.
  level_gongzhu_Cat_3: {
    stakes: 5,
    ...catAndMouse,
    drawing: `
    W . . . . . . . . . W
    . . . . . . . . . . .
    . . . . o + o . . . .
    . . . o . . . o . . .
    . . o . . . . . o . .
    . . o . . . . . + . .
    . . + . S . S . o . .
    . . o . . . . . o . .
    . . . o . S . + . . .
    . . . . + o o . . . .
    . . . . . . . . . . .
    . . . . . . . . . . .
    W . . . . . . . . . W`,
  },
  // It is a long way in, and somewhere it is narrower.
  level_gongzhu_12: {
    stakes: 2,
    drawing: `
    # # # # # # # # # # # # #
    # . . . . . + . . . . . #
    # . . . . . + . . . . . #
    # . . . . . # . . . . . #
    # . . . # # # # # . . . #
    # . . . # . . . # . . . #
    # . . . # . S . # . . . #
    # . . . # . . . . . . . #
    # . . . # . . . . . S . #
    # . . . # # # # # # # # #
    # . . . . . . . . . . . #
    # . . . . . . . . . . . #
    # . . . . W . . . W . . #
    # . . . . . . . . . . . #`,
  },
  // Four gardens with gates of all sizes; the widest is not worth closing.
  level_gongzhu_13: {
    stakes: 6,
    drawing: `
    . . . . . . # . . . . . .
    . . W . . . # . . . S . .
    . . . . . . . + . . . . .
    . . . . . . . . + . . . .
    . . . . . . # . . + . . .
    . . . . . . # . . . + . .
    # # + # # # # # . . . # #
    . . . . . . # . . . . . .
    . . . . . . # . . . . . .
    . . S . . . # . . . W . .
    . . . . . . + . . . . . .
    . . . . . . # . . . . . .
    . . . . . . # . . . . . .`,
  },
  // Wolves that stand together can share a stake, too.
  level_gongzhu_14: {
    stakes: 6,
    drawing: `
    . . . . . . . . . . .
    . S . . . . . . . S .
    . . . . . . . . . . .
    . . . . + . . . . . .
    . . . + W + . . . . .
    S . . . + W + . . . .
    . . . . . + . . . . S
    . . . Y . . . . . . .
    . . . . . . . . . . .
    . S . . . . . o . . .
    . . . . . . . . . S .
    . . . . . . . . . . .`,
  },
  // Islands and bridges.
  level_gongzhu_15: {
    stakes: 3,
    drawing: `
    ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~
    ~ . . . ~ ~ ~ ~ ~ . . . ~
    ~ . W + = = = = = . . . ~
    ~ . . . ~ ~ ~ ~ ~ . . . ~
    ~ ~ = ~ ~ ~ ~ ~ ~ ~ = ~ ~
    ~ ~ = ~ ~ . . . ~ ~ = ~ ~
    ~ . . + = . . . = . . . ~
    ~ . W . ~ . . . ~ . . . ~
    ~ . + . ~ ~ = ~ ~ . . . ~
    ~ ~ = ~ ~ ~ = ~ ~ ~ = ~ ~
    ~ ~ = ~ ~ ~ = ~ ~ ~ = ~ ~
    ~ . . . ~ . . . ~ . . . ~
    ~ . . . = . S . = . S . ~
    ~ . . . ~ . . . ~ . . . ~
    ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~ ~`,
  },
  // The garden has many gates, its middle has few.
  level_gongzhu_16: {
    stakes: 4,
    drawing: `
    . . S . . . . . . . S . .
    . . . . . . . . . . . . .
    . . # # . # # # . # # . .
    . . # . . . . . . . # . .
    . . . . . . . . . . . . .
    . . # . # # + # # . # . .
    . . # . # . W . # . # . .
    . . # . + W . W + . # . .
    . . # . # . . . # . # . .
    . . # . # # + # # . # . .
    . . . . . . . . . . . . .
    . . # . . . . . . . # . .
    . . # # . # # # . # # . .
    . . . . . . . . . . . . .
    . . S . . . . . . . S . .`,
  },
};
