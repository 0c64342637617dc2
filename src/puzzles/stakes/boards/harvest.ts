import type { Board } from '../prefab';

/** The same in autumn, for those who have seen it all. */
export const harvest: Readonly<Record<string, Board>> = {
  // From pumpkin to pumpkin.
  'connectMode/level_gongzhu_1': {
    stakes: 4,
    look: 'autumn',
    drawing: `
    . . . . . . W . . . . . .
    . W . . . . . . . . W . .
    . . . . . . . . o . . . .
    . o . . . . o . . . . o .
    . . . + o . . . . o . . .
    . . o . . o . . . . . . o
    . o . . . . + . . . . + .
    o . . . . . . o . . o . .
    . . . . o . . . o + . . .
    . . o . . . o . . . . o .
    . . . . . . . . . . . . .
    . S . . . . S . . . S . .
    . . . . . . . . . . . . .`,
  },
  // One wolf among sheep, one sheep among wolves.
  'connectMode/level_gongzhu_2': {
    stakes: 6,
    look: 'autumn',
    drawing: `
    . . . . . . # . . . . . .
    . . S . . . # . W . . . .
    . . . . . . # . . . . W .
    S . . . . . # . . . . . .
    . . . . S . # . . . . . .
    . . . . . . . + . . . . .
    . . . . . . . + . W . . .
    . . Y . . . # . . . . . .
    . . . . . . # . . . . . .
    . S . . . . # . . . W . .
    . . . . . . # . . . . . .
    + . . S . . # . . . . . +
    W + . . . . # . . . . + S`,
  },
  // Three fences, all full of holes.
  'connectMode/level_gongzhu_3': {
    stakes: 4,
    look: 'autumn',
    drawing: `
    . . . . . . . . . . . . .
    . . W . . . W . . . W . .
    . . . . . . . . . . . . .
    . . . i i i + i i . i . i
    . . . . i . . . i . . . .
    . . . . i . . . + . . . .
    i + i i i . . . i . . . i
    . . . . i . . . i . . . .
    . . . . . . . . i . . . .
    . i . i i . i . i i + i i
    . . . . . . . . . . . . .
    . . . . . . . . . . . . .
    . S . . . . S . . . . S .`,
  },
  // On a chessboard nobody gets through, as long as no field is missing.
  'connectMode/level_gongzhu_4': {
    stakes: 3,
    look: 'autumn',
    drawing: `
    . . . . . . . . . . . . .
    . . W . . . . . . . W . .
    . . . . . . W . . . . . .
    . . . . . . . . . . . . .
    . . . . . . . . . . . . .
    . o . o . o . . . o . . .
    o . + . o . + . o . + . o
    . o . o . . . o . o . o .
    . . . . . . . . . . . . .
    . . . . . . . . . . . . .
    . . . . . . S . . . . . .
    . S . . . . . . . . . S .
    . . . . . . . . . . . . .`,
  },
  // Nine islands.
  'connectMode/level_gongzhu_5': {
    stakes: 4,
    look: 'autumn',
    drawing: `
    . . . ~ . . . . ~ . . . .
    . W . = . . . . = . . W .
    . . . ~ . . . . ~ . . + .
    ~ = ~ ~ ~ = = ~ ~ ~ ~ = ~
    . . . ~ . . . . ~ . . . .
    . . . = . . W + = . . . .
    . + . ~ . + . . ~ . . . .
    ~ = ~ ~ ~ = ~ ~ ~ ~ = = ~
    ~ = ~ ~ ~ = ~ ~ ~ ~ = = ~
    . . . ~ . . . . ~ . . . .
    . S . = . . . . = . . S .
    . . . ~ . . S . ~ . . . .
    . . . ~ . . . . ~ . . . .`,
  },
  // From pond to pond.
  'connectMode/level_gongzhu_6': {
    stakes: 3,
    look: 'autumn',
    drawing: `
    . . W . . . . . W . . . .
    . . . . . . . . . . . W .
    . . . . . . . . . . . . .
    ~ ~ . . . . . . . . . . .
    ~ ~ ~ . . . . . . ~ ~ . +
    . ~ ~ + . ~ ~ . + ~ ~ ~ .
    . . . . ~ ~ ~ ~ . . ~ . .
    . . . . . ~ ~ . . . . . .
    . ~ ~ . . . . . . . . . ~
    . ~ ~ ~ . . . . ~ ~ . ~ ~
    . . ~ . . . . . ~ ~ . . ~
    . . . . S . . . . . . . .
    . S . . . . . S . . . S .`,
  },
  // All ways meet twice.
  'connectMode/level_gongzhu_7': {
    stakes: 2,
    look: 'autumn',
    drawing: `
    W . . . # . . . # . . . W
    . # # . . . # . . . # # .
    . # . . # # # # # . . # .
    . . + # . . . . . # + . .
    # # . # . # . # . # . # #
    . . . # . # . # . # . . .
    . # # # . # # # . # # # .
    . # . . . . . . . . . # .
    . . . # # # . # # # . . .
    # # . # . . . . . # . # #
    . . . # . # # # . # . . .
    . # . . . # S # . . . # .
    S . . # . . . . . # . . S`,
  },
  // The castle has a moat with bridges, and walls with gates.
  'connectMode/level_gongzhu_8': {
    stakes: 3,
    look: 'autumn',
    drawing: `
    W . . . . . . . . . . Y .
    . . . . . . . . . . . . W
    . . ~ ~ ~ ~ = ~ ~ ~ ~ . .
    . . ~ . . . . . . . ~ . .
    . . = . # # # # # . ~ . .
    . . ~ . + S . . # . ~ . .
    . . = . # . S . # . = . .
    . . ~ . # . . . + . ~ . .
    . . ~ . # + # # # . ~ . .
    Y . ~ . . . . . . . ~ . .
    . . ~ ~ ~ ~ = ~ = ~ ~ . .
    . . . . . . . . . . . . .
    . W . . . . . . . . . W .`,
  },
  // Round the tree.
  'connectMode/level_gongzhu_9': {
    stakes: 9,
    look: 'autumn',
    drawing: `
    . . . . . . . . . . . . .
    . W . . . . . . . . . W .
    . . . . . . . . . . . . .
    . . . o . . . . . . . . .
    . . . . . . + . . . . . .
    . . . . . + S + . . . . .
    . W . . + S Y S + . . W .
    . . . . . + S + . . . . .
    . . . . . . + . . . . . .
    . . . . . . . . . o . . .
    . . . . . . . . . . . . .
    . . W . . . . . . . . W .
    . . . . . . . . . . . . .`,
  },
  // The river parts.
  'connectMode/level_gongzhu_10': {
    stakes: 7,
    look: 'autumn',
    drawing: `
    . . . . . . = . . . . . .
    . W . . . . ~ . . . W . .
    . . . . . . ~ . . . . . .
    . . . . . . = . . . . . .
    . . . . . ~ ~ ~ . . . . .
    . . + . ~ ~ . ~ ~ . + . .
    ~ ~ = ~ ~ . . . ~ ~ = ~ ~
    . . . . = . S . = . . . .
    . . . . ~ . . . ~ . . . .
    . . S . ~ ~ . ~ ~ . . . .
    . . . . . ~ = ~ . . S . .
    . + . . . ~ = ~ . . . . +
    + W + . . ~ = ~ . . . + W`,
  },
  // Everything at once.
  'connectMode/level_gongzhu_11': {
    stakes: 9,
    look: 'autumn',
    drawing: `
    # # # # . . . ~ ~ . . + S
    # . W # . . . ~ ~ . . . +
    # . . + . . . = = + . . .
    # . W # . . . ~ ~ . W . .
    # # # # . . . ~ ~ . . . .
    . . . . . . . ~ ~ ~ . . .
    . S . . . . . . ~ ~ ~ ~ ~
    . . . . Y . . . . . ~ ~ ~
    i i + i i . . . . . . . .
    . . . . i . . . . . S . .
    . . . . + . o . . . . . .
    . . W . i . . . . . . . +
    . . . . i . . . S . . + W
    . W . . i . . . . . . . +`,
  },
};
