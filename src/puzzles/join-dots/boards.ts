import type { DotBoard } from './board';

/** A round board with lines that may pass close by other dots. */
export const round: Record<string, DotBoard> = {
  Level_DU_HuaXianLianDian: {
    drawing: `
      . . . a . . .
      . . . . . . .
      . . b . c . .
      . . . . . . .
      . . . . . . .
      . c . . . b .
      . . . a . . .
    `,
    ways: {
      a: '2,0.9 1,2 2,3 3,2 4,1.1 5,2 4.5,3.5 3,5',
      b: '3,1 4,0.4 5.6,1.4 5.9,3',
      c: '3.3,3.3 1.8,3.9',
    },
  },
};

export const boards: Record<string, DotBoard> = {
  // Two go along the edge, and two are in each other's way.
  Level_KAV_HuaXianLianDian1: {
    drawing: `
      a . . b . . .
      . . . . . . .
      . . c . . d .
      . . . . . . .
      . d . . c . .
      . . . . . . .
      . . . a . . b
    `,
    outline: '-0.6,-0.6 6.6,-0.6 6.6,6.6 -0.6,6.6',
    ways: { a: '0,5.5 0.6,6', b: '5.5,0 6,0.6', c: '', d: '4.6,1 1.4,1 1,2.4' },
  },
  // Nothing gets behind a dot in a corner, unless it is moved.
  Level_KAV_HuaXianLianDian2: {
    drawing: `
      . . . b . . .
      . . . . . . .
      . . c . c . .
      a . . . . . a
      . . . . . . .
      . . . . . . .
      . . . b . . .
    `,
    outline: '3,-0.7 6.7,3 3,6.7 -0.7,3',
    ways: { a: '3,5.5', b: '', c: '2,3.6 3,4.3 4,3.6' },
    moves: ['3,6', '3,3.2'],
  },
  // One line winds between all the others. Two dots stand so near the edge that nobody tries it there.
  Level_KAV_HuaXianLianDian3: {
    drawing: `
      . b . . . . .
      . . . . . c .
      . . . e . . a
      . d . . . e .
      a . . d . . .
      . b . . . . .
      . . . . . c .
    `,
    outline: '1.15,-0.7 6.2,-0.7 6.7,-0.2 6.7,4.85 4.85,6.7 -0.2,6.7 -0.7,6.2 -0.7,1.15',
    ways: {
      a: '5.8,0.5 4.8,0 2.5,1.5 2,2 4,4 3,5 1.2,6 0.2,5.5',
      b: '0,3 1,4',
      c: '5.5,2.5 6,3.5',
      d: '',
      e: '',
    },
  },
  // The board is too small: the way out leads outside.
  Level_REM_HuaXianLianDian1: {
    drawing: `
      . . . . . . .
      . c . b . . .
      . . . . . . .
      . a . . . a .
      . . . . . . .
      . c . b . . .
      . . . . . . .
    `,
    outline: '0.4,0.4 5.6,0.4 5.6,5.6 0.4,5.6',
    isOpen: true,
    ways: { a: '', b: '3,0 6.3,0 6.3,6.2 3,6.2', c: '0,1 0,5' },
  },
};

export const circuit: DotBoard = {
  drawing: `
    . . . . . . .
    . a . . . b .
    . . . . . . .
    . b . . . a .
    . . c . c . .
  `,
  outline: '-0.3,-0.6 6.3,-0.6 6.3,4.6 -0.3,4.6',
  ways: { a: '', b: '5,0 0.1,0.1 0,2', c: '' },
};
