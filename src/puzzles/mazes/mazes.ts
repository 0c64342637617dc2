import { readMaze } from './maze';

// A and B walk, a and b are where they want to go, and ! is what they had better not meet. From there a line
// can lead to i, a light or a quiet place; j is another one.

/** A mouse in the cellar, a cheese under the roof. */
export const house = readMaze(String.raw`
        +---+
      / | a | \
    +   +   +   +
  /               \
+---+---+---+   +---+
|       |           |
+   +   +   +---+   +
|   |       |   |   |
+   +---+---+   +---+
|           |       |
+---+---+   +---+   +
|         A         |
+---+---+---+---+---+
`);

/** Nobody gets up the tree past the snake, unless it leaves. */
export const tree = readMaze(String.raw`
    +---+---+---+
  /       a       \
+                   +
| j                 |
+---+---+   +---+---+
        | ! |
+---+---+   +---+---+
|                   |
+                   +
  \   i           /
    +---+   +---+
        | A |
        +---+
`);

/** A mine in the only gate of a yard. */
export const gate = readMaze(`
+---+---+---+---+---+
|                   |
+   +   +   +   +   +
|             a     |
+---+   +---+---+---+
    | ! |
+---+   +---+---+---+
|           |       |
+   +   +   +   +   +
|             i     |
+   +   +   +   +   +
|     A     |       |
+---+---+---+---+---+
`);

/** A rabbit with two long ears. */
export const rabbit = readMaze(`
    +---+       +---+
    |   |       |   |
    +   +       +   +
    |   |       |   |
+---+   +---+---+   +---+
| A |               |   |
+   +---+   +---+   +   +
|       |   |           |
+---+   +   +---+---+---+
|   |   |               |
+   +   +   +---+---+   +
|       |       |       |
+   +---+   +---+   +   +
|   |       |       |   |
+   +   +---+   +---+   +
|           |   |       |
+---+---+   +   +   +---+
|               |     a |
+---+---+---+---+---+---+
`);

/** A castle: the longest way goes through nearly all its halls. */
export const castle = readMaze(`
+---+   +---+---+   +---+
|   |   |       |   |   |
+   +---+   +   +---+   +
| A     |   |           |
+---+   +   +   +---+   +
|   |   |           |   |
+   +   +   +---+---+   +
|       |       |       |
+   +---+---+---+   +   +
|   |               |   |
+   +---+   +---+---+   +
|       |           |   |
+---+   +   +---+   +   +
|   |   |   |       |   |
+   +   +---+   +---+   +
|               |     a |
+---+---+---+---+---+---+
`);

// In what follows two walk at the same time and must never meet.

/** A kennel with a way for each. */
export const kennel = readMaze(String.raw`
        +---+
      /       \
+---+   +   +   +---+
| b |             a |
+   +   +   +   +   +
|   |   |   |   |   |
+   +   +   +---+   +
|       |       |   |
+   +---+---+   +   +
|           |       |
+   +   +---+---+   +
| A |             B |
+---+---+---+---+---+
`);

/** A mouse with two ears. Both short ways share its forehead. */
export const mouse = readMaze(`
    +---+   +---+
    |   |   |   |
+---+   +---+   +---+
| b               a |
+---+   +---+---+   +
|               |   |
+   +---+   +   +   +
|   |       |   |   |
+   +   +---+   +   +
|           |   |   |
+   +---+   +   +   +
|   |   |   |   |   |
+   +   +   +---+   +
| A     |         B |
+---+---+---+---+---+
`);

/** A vase: all ways lead through its neck. */
export const vase = readMaze(`
+---+---+---+---+---+
| b               a |
+---+   +   +   +---+
    |   |   |   |
+---+   +   +   +---+
|       |   |       |
+   +---+   +---+   +
|       |   |       |
+   +   +   +   +   +
|   |   |   |   |   |
+   +   +   +   +   +
| A |           | B |
+---+---+---+---+---+
`);

/** A mask with two crossings, one below the other. */
export const mask = readMaze(`
+---+           +---+
| b |           | a |
+   +---+---+---+   +
|                   |
+---+---+   +---+---+
|                   |
+   +---+---+---+   +
|       |   |       |
+---+   +   +   +---+
|                   |
+   +---+   +---+   +
| A               B |
+---+---+---+---+---+
`);

/** A lantern: both come down through its light. */
export const lantern = readMaze(String.raw`
            +
          /   \
+---+---+   +   +---+---+
| A     |   |   |     B |
+---+   +   +   +   +---+
|   |   |       |   |   |
+   +   +   +   +   +   +
|           |           |
+   +---+   +   +---+   +
|   |               |   |
+   +   +   +   +   +   +
|   |       |       |   |
+   +---+   +   +---+   +
|         b | a         |
+---+---+---+---+---+---+
`);

/** Two towers trade their guests. */
export const towers = readMaze(`
+---+   +---+---+   +---+
|   |   |   |   |   |   |
+   +---+   +   +---+   +
|                       |
+---+---+   +   +---+---+
|                       |
+   +   +---+---+   +   +
| A | b     |     a | B |
+   +   +   +   +   +   +
|   |   |   |   |   |   |
+   +   +   +   +   +   +
|       |   |   |       |
+---+   +   +   +   +---+
|                       |
+---+---+---+---+---+---+
`);

/** A cat: past each other somewhere between its eyes and its mouth. */
export const cat = readMaze(String.raw`
+                       +
| \                   / |
+   +---+---+---+---+   +
|           |           |
+   +   +---+---+   +   +
|   |       |       |   |
+   +---+   +   +---+   +
|                       |
+---+---+   +   +---+---+
| A   b |   |   | a   B |
+---+   +   +   +   +---+
|       |       |       |
+   +---+   +   +---+   +
|           |           |
+   +---+---+---+---+   +
|           |           |
+---+---+---+---+---+---+
`);
