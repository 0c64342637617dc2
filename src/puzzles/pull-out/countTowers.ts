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
  Level_PIM_Block1: {
    needNum: 4,
    hint: 'a<',
    drawing: `
      ..DD..
      ..DD..
      XXXXXX
      a.bc.d
      a.bc.d
      ZZZZZZ
      e.fg.h
      e.fg.h
    `,
  },
  Level_PIM_Block2: {
    needNum: 4,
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
  DragBlock_PIM_1: {
    needNum: 3,
    hint: 'a<',
    drawing: `
      ..D..
      ..D..
      XXXXX
      abcde
      abcde
    `,
  },
};
