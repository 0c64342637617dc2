import { readGraph } from '../../kit/board';

/** The house. Three lines meet at each lower corner: there a stroke begins and ends. */
export const house = readGraph(
  `
  . . C . .
  . . . . .
  B . . . D
  . . . . .
  A . . . E
  `,
  'ABCDEADBE',
);

/** The cat. Its whiskers are loose ends: from one to the other. */
export const cat = readGraph(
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
