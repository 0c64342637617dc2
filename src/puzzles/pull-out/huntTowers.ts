import type { Background } from '../../framework/parts';

/** A tower from which a sheep must fall on the wolf. */
export interface HuntTower {
  /** See `readTower`. */
  drawing: string;
  level: 'LevelBlock2' | 'LevelBlock3' | 'LevelBlockGoLong';
  place?: Background;
  /** Sheep bounce off the wolf. */
  isBouncy?: boolean;
  /** He walks up to sheep that stand beside him. */
  prowls?: boolean;
  /** Held blocks don't turn. */
  isSteady?: boolean;
  /** Blocks so smooth that calm pulls take hardly anything along. */
  smooth?: string;
  /** How many sheep he wants; one by itself. */
  needkillYang?: number;
  /** The win page waits until all have landed. */
  isDelay?: boolean;
}

export const huntTowers: Record<string, HuntTower> = {
  // Only a plank is between them.
  Level_PIM_Block5: {
    level: 'LevelBlock2',
    smooth: 'b',
    drawing: `
      ..YY..
      ..YY..
      .bbbb.
      aa..cc
      aaWWcc
      aaWWcc
    `,
  },
  // One leg less, and the table becomes a slide.
  Level_PIM_Block6: {
    level: 'LevelBlock2',
    drawing: `
      .Y.....
      .Y.....
      bbbb...
      #..a...
      #..a...
      ####..W
      ####..W
    `,
  },
  // Two floors: the sheep falls through both.
  DragBlock_PIM_9: {
    level: 'LevelBlock2',
    smooth: 'ad',
    place: 'meadow',
    drawing: `
      ..YY..
      ..YY..
      .aaaa.
      .b..c.
      .b..c.
      .dddd.
      ##WW##
      ##WW##
    `,
  },
  // It slides onto the lid over the wolf.
  DragBlock_PIM_10: {
    level: 'LevelBlock2',
    place: 'water',
    drawing: String.raw`
      .Y......
      .Y......
      aaaa....
      #..~....
      #.......
      #\....~.
      ##\.....
      ###bbbb.
      ####WW#.
      ####WW#.
    `,
  },
  // Without the weights the scales tip. What stands beside the wolf is a wall that he needs.
  DragBlock_PIM_11: {
    level: 'LevelBlock2',
    drawing: `
      ...Y...dd
      ...Y...cc
      e.=======
      e....^..#
      e....^..#
      eW...^..#
      eW...^..#
    `,
  },
  // A lift: the wolf gets off where the sheep lives. Below that floor he looks at a wall.
  DragBlock_PIM_12: {
    level: 'LevelBlock2',
    prowls: true,
    place: 'night',
    drawing: `
      ...W...
      ...W...
      ..aa...
      ..bbY..
      ..ccY..
      ..dd###
      ..ee###
      ..ff###
      ..gg###
    `,
  },
  // Bowling.
  DragBlock_PIM_13: {
    level: 'LevelBlock2',
    drawing: String.raw`
      .O.......
      aaaa.....
      #..~.....
      #........
      #\.......
      ##\..Y...
      ###\.Y..#
      ######..#
      ######WW#
      ######WW#
    `,
  },
  // The seat hangs on a rope in its middle: it tips to the heavier side, as soon as the leg there is gone.
  DragBlock_PIM_14: {
    level: 'LevelBlock3',
    isSteady: true,
    drawing: `
      ..|.....
      ..|.....
      ..|Y....
      dd|Y....
      XXXXX...
      a...b...
      a...b...
      #####...
      #####WW#
      #####WW#
    `,
  },
  // A block is also a broom.
  DragBlock_PIM_15: {
    level: 'LevelBlock3',
    isSteady: true,
    place: 'meadow',
    drawing: `
      a..Y....
      a..Y...#
      #####..#
      #####..#
      #####..#
      #####WW#
      #####WW#
    `,
  },
  // Felling a tree.
  DragBlock_PIM_16: {
    level: 'LevelBlock3',
    isSteady: true,
    place: 'night',
    drawing: `
      .Y......
      .Y......
      XX......
      XX......
      XX......
      XX......
      ab......
      ##....WW
      ##....WW
    `,
  },
  // A wrecking ball, and a lid over which the sheep would fly away.
  DragBlock_JOT_17: {
    level: 'LevelBlock3',
    isSteady: true,
    isBouncy: true,
    place: 'meadow',
    drawing: `
      .....*....
      ..........
      .Q........
      .a........
      .a...Y....
      .a#..Y....
      ######cccc
      #######WW#
      #######WW#
    `,
  },
  // Dominoes: a nudge is enough, and whoever shoves them all along shoves the sheep past the wolf.
  DragBlock_JOT_18: {
    level: 'LevelBlock3',
    isSteady: true,
    isBouncy: true,
    drawing: `
      a.I.I.I.....
      a.I.I.I.....
      a.I.I.I.Y...
      a.I.I.I.Y...
      #########..#
      #########WW#
      #########WW#
    `,
  },
  // Weights can also be put somewhere.
  DragBlock_JOT_19: {
    level: 'LevelBlock3',
    isSteady: true,
    isBouncy: true,
    place: 'night',
    drawing: `
      #....Y....
      #....Y....
      #.=====.aa
      #...^.#.aa
      #...^.####
      #W..^.####
      #W..^.####
    `,
  },
  // The wolf swings on a rope. He gets as high as he began, if nothing is in his way.
  DragBlock_JOT_20: {
    level: 'LevelBlockGoLong',
    isBouncy: true,
    drawing: `
      .....*.....
      ...........
      ..W........
      ..W.....Y..
      aaa.....Y..
      ~~...b..~..
      .....b.....
      .....b.....
      .....b.....
    `,
  },
  // Each on a plank of his own, above a funnel.
  DragBlock_JOT_21: {
    level: 'LevelBlockGoLong',
    isBouncy: true,
    isDelay: true,
    needkillYang: 2,
    place: 'water',
    drawing: String.raw`
      ..Y..Y..
      ..Y..Y..
      aaaabbbb
      ~..~~..~
      ........
      \....../
      #\..../#
      ##\WW/##
      ##.WW.##
    `,
  },
  // The leg must leave to the outside, else it falls on the wolf.
  DragBlock_JOT_22: {
    level: 'LevelBlockGoLong',
    isBouncy: true,
    isDelay: true,
    needkillYang: 2,
    drawing: String.raw`
      .........|
      ..Y....Y.|
      ..Y....Y.|
      aaaa..XXXX
      ~..~..c...
      ......~...
      \....../##
      #\..../###
      ##\WW/####
      ##.WW.####
    `,
  },
  // A catapult. The foot below the sheep must stay.
  DragBlock_JOT_23: {
    level: 'LevelBlockGoLong',
    isBouncy: true,
    place: 'meadow',
    drawing: `
      .|....Q...
      .|..aaaaa.
      .W..~...~.
      .W........
      ..........
      .Y........
      .Y........
      .=======..
      .b..^.....
      .b..^.....
    `,
  },
  // The wolf himself must be pushed to where the sheep will land.
  DragBlock_JOT_24: {
    level: 'LevelBlockGoLong',
    isBouncy: true,
    drawing: String.raw`
      ......YY.
      ......YY.
      .....bbbb
      .....~..~
      ........#
      aaW.....#
      aaW.....#
      ####\...#
      #####\..#
      ######\.#
      #########
    `,
  },
  // A ball hits a tree, as long as that is high enough.
  DragBlock_JOT_27: {
    level: 'LevelBlockGoLong',
    isBouncy: true,
    place: 'night',
    drawing: `
      ...*......
      ....YY....
      Q...YY....
      a...XX...#
      a...XX...#
      a...XX...#
      a...bb...#
      ######...#
      ######.WW#
      ######.WW#
    `,
  },
  // A catapult without its ball. But there is a block.
  DragBlock_JOT_28: {
    level: 'LevelBlockGoLong',
    isBouncy: true,
    drawing: `
      .|........
      .|........
      .W........
      .W........
      .Y........
      .Y........
      .=======..
      .#..^...aa
      .#..^...aa
    `,
  },
  // A cradle leans to its heavier side: on the left it must grow lighter.
  DragBlock_JOT_29: {
    level: 'LevelBlockGoLong',
    isBouncy: true,
    place: 'water',
    drawing: `
      ...Y.....
      ...Y.....
      .XXXXX...
      .aabcc..#
      .aabcc..#
      .UUUUU..#
      ######..#
      ######WW#
      ######WW#
    `,
  },
  // Three of them, and one wolf in a funnel: the middle one must not come last.
  DragBlock_PIM_31: {
    level: 'LevelBlock2',
    isBouncy: true,
    needkillYang: 3,
    prowls: true,
    place: 'meadow',
    drawing: String.raw`
      ....YY....
      ....YY....
      ...cccc...
      ..Y~..~Y..
      ..Y....Y..
      aaaa..bbbb
      ~..~..~..~
      ..........
      \......../
      #\....../#
      ##\..../##
      ###\WW/###
    `,
  },
};
