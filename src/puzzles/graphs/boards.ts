import { type Graph, readGraph } from '../../kit/board';

/**
 * The house. Three lines meet at each lower corner: there a stroke begins and ends. Its points lie far
 * apart, so a thumb may be far beside them.
 */
const house = readGraph(
  `
  . . C . .
  . . . . .
  B . . . D
  . . . . .
  A . . . E
  `,
  'ABCDEADBE',
  3,
);

/** The cat. Its whiskers are loose ends: from one to the other. */
const cat = readGraph(
  `
  . A . . . . . B .
  . . . C . D . . .
  . . . . . . . . .
  . E . G . H . F .
  O . . . I . . . P
  . J . K . L . M .
  . . . . . . . . .
  . . . . N . . . .
  `,
  'ACDBFMNJEA EC EGC DF DHF IKNLI OIP',
);

/** By the names of their levels. */
export const graphs: Record<string, Graph> = {
  Level_KAV_ConectLine: house,
  Level_KAV_ConectLine2: cat,
};

/** Few straight lines pass all of its points, though none of its corners may be left out. */
export const window = readGraph(
  `
  A B C
  D E F
  G H I
  `,
  'ABC DEF GHI ADG BEH CFI AEI CEG',
);
