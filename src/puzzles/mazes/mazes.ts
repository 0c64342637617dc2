import { readMaze } from './maze';

// Small letters walk to the large ones; ! is a danger.

/** A first garden with a few dead ends. */
export const garden = readMaze(`
  +--+--+--+--+--+
  |a |           |
  +  +--+--+--+  +
  |  |        |  |
  +  +  +--+  +  +
  |     |  |     |
  +--+--+  +--+  +
  |           |  |
  +  +--+  +--+  +
  |     |      A |
  +--+--+--+--+--+
`);

/** The short way on the right is watched. */
export const watched = readMaze(`
  +--+--+--+--+--+
  |     |      A |
  +--+  +--+--+  +
  |           |  |
  +  +--+--+  +  +
  |        |     |
  +  +--+  +--+  +
  |           |! |
  +  +--+--+--+  +
  |        |     |
  +--+--+  +--+  +
  |a             |
  +--+--+--+--+--+
`);

/** The avenue leads straight to the danger; the ways along the hedges lead around it. */
export const avenue = readMaze(`
  +--+--+--+--+--+--+
  |        |A       |
  +  +  +--+--+  +  +
  |  |      !    |  |
  +  +  +  +  +  +  +
  |  |  |     |  |  |
  +  +  +  +  +  +  +
  |     |  |  |     |
  +  +  +  +  +  +  +
  |  |  |  |  |  |  |
  +  +--+  +  +--+  +
  |      a |        |
  +--+--+--+--+--+--+
`);

/** Many halls that end somewhere. */
export const cellar = readMaze(`
  +--+--+--+--+--+--+
  |a |           |  |
  +  +--+  +--+  +  +
  |     |  |        |
  +--+  +  +--+--+--+
  |  |  |           |
  +  +  +  +--+--+  +
  |     |     |     |
  +  +--+  +--+  +  +
  |  |     |     |  |
  +  +  +--+  +--+  +
  |        |  |     |
  +--+--+  +  +  +--+
  |           |   A |
  +--+--+--+--+--+--+
`);

/** The longest way of all goes through nearly every corner. */
export const palace = readMaze(`
  +--+--+--+--+--+--+
  |a    |  |        |
  +--+  +  +  +--+  +
  |  |  |        |  |
  +  +  +  +--+--+  +
  |     |     |     |
  +  +--+--+--+  +  +
  |  |           |  |
  +  +--+  +--+--+  +
  |     |        |  |
  +--+  +  +--+  +  +
  |  |  |  |     |  |
  +  +  +--+  +--+  +
  |           |   A |
  +--+--+--+--+--+--+
`);

// Two walk at the same time and must never meet.

/** Each has its own way: two lines, drawn one after the other. */
export const corners = readMaze(`
  +--+--+--+--+--+
  |B |         A |
  +  +  +  +  +  +
  |  |  |  |  |  |
  +  +  +  +--+  +
  |     |     |  |
  +  +--+--+  +  +
  |        |     |
  +  +  +--+--+  +
  |a |         b |
  +--+--+--+--+--+
`);

/** Both short ways share a hall; a small detour lets the other one pass. */
export const hall = readMaze(`
  +--+--+--+--+--+
  |B           A |
  +--+  +--+--+  +
  |           |  |
  +  +--+  +  +  +
  |  |     |  |  |
  +  +  +--+  +  +
  |        |  |  |
  +  +--+  +  +  +
  |  |  |  |  |  |
  +  +  +  +--+  +
  |a    |      b |
  +--+--+--+--+--+
`);

/** A vase: all ways lead through its neck. */
export const vase = readMaze(`
  +--+--+--+--+--+
  |B           A |
  +--+  +  +  +--+
  |     |  |     |
  +--+  +  +  +--+
  |     |  |     |
  +  +--+  +--+  +
  |     |  |     |
  +  +  +  +  +  +
  |  |  |  |  |  |
  +  +  +  +  +  +
  |a |        |b |
  +--+--+--+--+--+
`);

/** A mask with two crossings: who turns first? */
export const mask = readMaze(`
  +--+--+--+--+--+
  |B |        |A |
  +  +--+  +--+  +
  |              |
  +--+--+  +--+--+
  |              |
  +  +--+--+--+  +
  |     |  |     |
  +--+  +  +  +--+
  |              |
  +  +--+  +--+  +
  |a           b |
  +--+--+--+--+--+
`);

/** A lantern: both come down through its light. */
export const lantern = readMaze(`
  +--+--+--+--+--+--+
  |a    |  |  |   b |
  +--+  +  +  +  +--+
  |  |  |     |  |  |
  +  +  +  +  +  +  +
  |        |        |
  +  +--+  +  +--+  +
  |  |           |  |
  +  +  +  +  +  +  +
  |  |     |     |  |
  +  +--+  +  +--+  +
  |      B |A       |
  +--+--+--+--+--+--+
`);

/** Two towers trade their guests. */
export const towers = readMaze(`
  +--+--+--+--+--+--+
  |  |     |     |  |
  +  +--+  +  +--+  +
  |                 |
  +--+--+  +  +--+--+
  |                 |
  +  +  +--+--+  +  +
  |a |B    |   A |b |
  +  +  +  +  +  +  +
  |  |  |  |  |  |  |
  +  +  +  +  +  +  +
  |     |  |  |     |
  +--+  +  +  +  +--+
  |                 |
  +--+--+--+--+--+--+
`);

/** A cat's face: once around an eye each, and past each other at the mouth. */
export const face = readMaze(`
  +--+--+--+--+--+--+
  |        |        |
  +  +  +--+--+  +  +
  |  |     |     |  |
  +  +--+  +  +--+  +
  |                 |
  +--+--+  +  +--+--+
  |a  B |  |  |A  b |
  +--+  +  +  +  +--+
  |     |     |     |
  +  +--+  +  +--+  +
  |        |        |
  +  +--+--+--+--+  +
  |                 |
  +--+--+--+--+--+--+
`);
