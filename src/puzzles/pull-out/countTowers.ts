import type { Background } from '../../framework/parts';

/** A tower of which some blocks must get out. */
export interface CountTower {
  /** See `readTower`. */
  drawing: string;
  needNum: number;
  place?: Background;
  /** A pull that a hand shows. */
  hint?: string;
  /** Quick fingers whip blocks out from below it. */
  isFirm?: boolean;
  /** Blocks so smooth that calm pulls take hardly anything along. */
  smooth?: string;
}

export const countTowers: Record<string, CountTower> = {
  // Only one leg may stay, so it must be the one below the dog.
  Level_PIM_Block1: {
    needNum: 4,
    hint: 'a<',
    drawing: `
      ..D..
      ..D..
      XXXXX
      a.b.c
      a.b.c
      d.e.f
      d.e.f
    `,
  },
  // Five legs, and the two that stay must not stand at one end.
  DragBlock_PIM_1: {
    needNum: 3,
    hint: 'a<',
    drawing: `
      ..D..
      ..D..
      XXXXX
      abcde
      abcde
      abcde
      abcde
    `,
  },
  // On a cradle: two from one side are too many.
  Level_PIM_Block2: {
    needNum: 4,
    place: 'meadow',
    drawing: `
      ..PP..
      ..PP..
      XXXXXX
      aabbcc
      aabbcc
      ddeeff
      ddeeff
      UUUUUU
    `,
  },
  // One end hangs on a rope, so the leg at the other end must stay.
  DragBlock_PIM_4: {
    needNum: 3,
    drawing: `
      |......
      |......
      |..D...
      |..D...
      XXXXXXX
      a.b.c.d
      a.b.c.d
      a.b.c.d
    `,
  },
  // The upper floor rocks on one leg. What stands beside that leg catches it, as long as it is there.
  DragBlock_PIM_7: {
    needNum: 4,
    place: 'meadow',
    drawing: `
      ..D..
      ..D..
      XXXXX
      a.b.c
      a.b.c
      UUUUU
      d.e.f
      d.e.f
    `,
  },
  // Two legs, one to take. But the other one may be moved first.
  DragBlock_PIM_2: {
    needNum: 1,
    smooth: 'ab',
    place: 'water',
    drawing: `
      ..R..
      ..R..
      XXXXX
      a...b
      a...b
      a...b
    `,
  },
  // On wheels and a cradle: the chock that may go is the one nobody leans on.
  DragBlock_PIM_3: {
    needNum: 3,
    place: 'night',
    drawing: `
      ..C..
      ..C..
      XXXXX
      aOcOb
      ZZZZZ
      d.e.f
      UUUUU
    `,
  },
  // Slices below one another: each takes him along a little, so the next one goes the other way.
  DragBlock_PIM_5: {
    needNum: 3,
    isFirm: true,
    smooth: 'abcde',
    drawing: `
      .DD.
      .DD.
      .aa.
      .bb.
      .cc.
      .dd.
      .ee.
    `,
  },
  // Scales: never much more on one side than on the other. The last block leaves them leaning.
  DragBlock_PIM_6: {
    needNum: 5,
    drawing: `
      a...d
      b.M.e
      c.M.f
      XXXXX
      UUUUU
      ..#..
      ..#..
      ..#..
    `,
  },
  // The dog weighs as much as the stone. Without its legs the plank sways on a small cradle, and then
  // no block may lie on the stone for long.
  DragBlock_PIM_8: {
    needNum: 3,
    place: 'water',
    drawing: `
      ......a
      D.....Z
      D.....Z
      XXXXXXX
      c.UUU.d
      c..#..d
      c..#..d
      c..#..d
    `,
  },
  // Two friends on slices and on a cradle: by turns, and from above.
  DragBlock_JOT_25: {
    needNum: 5,
    place: 'water',
    drawing: `
      ..S.S..
      ..S.S..
      .aa.bb.
      .cc.dd.
      .ee.ff.
      .gg.hh.
      .UUUUU.
    `,
  },
  // Two towers carry one table: who shortens one must shorten the other.
  DragBlock_JOT_26: {
    needNum: 4,
    drawing: `
      ..SS..
      ..SS..
      XXXXXX
      aa..bb
      cc..dd
      ee..ff
      gg..hh
    `,
  },
  // Everything sways, and the upper floors twice as much.
  DragBlock_PIM_30: {
    needNum: 9,
    place: 'night',
    drawing: `
      a..D..b
      c..D..d
      XXXXXXX
      e..f..g
      UUUUUUU
      h..i..j
      k..l..m
      UUUUUUU
    `,
  },
};
