import type { Background } from '../../framework/parts';

/** A tower of which some blocks must get out. */
export interface CountTower {
  /** See `readTower`. */
  drawing: string;
  needNum: number;
  place?: Background;
  /** A pull that a hand shows. */
  hint?: string;
}

export const countTowers: Record<string, CountTower> = {
  // The stone carries the table, but the dog stands beside it.
  Level_PIM_Block1: {
    needNum: 4,
    hint: 'd>',
    drawing: `
      .D...
      .D...
      XXXXX
      ab#cd
      ab#cd
      ef#gh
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
  // A pyramid: its corners carry nothing.
  Level_PIM_Block2: {
    needNum: 4,
    place: 'meadow',
    drawing: `
      ..PP..
      ..PP..
      .aabb.
      ccddee
      ccddee
      fghijk
      fghijk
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
  // One leg in the middle is enough. Two beside each other are not.
  DragBlock_PIM_7: {
    needNum: 3,
    place: 'meadow',
    drawing: `
      ..D..
      ..D..
      XXXXX
      a.b.c
      a.b.c
      ZZZZZ
      d.e.f
      d.e.f
    `,
  },
  // Two legs, one to take. But the other one may be moved first.
  DragBlock_PIM_2: {
    needNum: 1,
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
  // On wheels: the chock that may go is the one nobody leans on.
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
      d.e.f
    `,
  },
  // Slices below one another: each takes him along a little, so the next one goes the other way.
  DragBlock_PIM_5: {
    needNum: 3,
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
  // Weights on one leg: never much more on one side than on the other.
  DragBlock_PIM_6: {
    needNum: 4,
    drawing: `
      a...d
      b.M.e
      c.M.f
      XXXXX
      ..#..
      ..#..
      ..#..
      ..#..
    `,
  },
  // One leg is enough, as long as a weight balances the dog.
  DragBlock_PIM_8: {
    needNum: 3,
    place: 'water',
    drawing: `
      D.....a
      D.....b
      XXXXXXX
      .c.d.e.
      .c.d.e.
      .c.d.e.
      .c.d.e.
    `,
  },
  // Two friends on four legs, twice.
  DragBlock_JOT_25: {
    needNum: 4,
    place: 'water',
    drawing: `
      SS..SS
      SS..SS
      XXXXXX
      ab..cd
      ab..cd
      ZZZZZZ
      e.fg.h
      e.fg.h
    `,
  },
  // Whoever sits in the middle has a roof over his head.
  DragBlock_JOT_26: {
    needNum: 4,
    drawing: `
      aaaaaa
      bb..cc
      bbSScc
      bbSScc
      XXXXXX
      d.ef.g
      d.ef.g
      d.ef.g
    `,
  },
  // All floors at once. The lower ones carry too much to begin with.
  DragBlock_PIM_30: {
    needNum: 8,
    place: 'night',
    drawing: `
      ..D..
      ..D..
      XXXXX
      a.b.c
      ZZZZZ
      d.e.f
      XXXXX
      g.h.i
      ZZZZZ
      j.k.l
    `,
  },
};
