import { readMaze } from './maze';

// A and B walk, a and b are where they want to go, and ! is what they had better not meet.

/** A mouse in the cellar, a cheese under the roof. */
export const house = readMaze(String.raw`
        +---+
      / | a | \
    +   +   +
  / |             \
    +   +---+   +---+
    |       |   |     \
+   +---+   +---+   +
|       |           |
+   +---+   +---+---+
|   |               |
+   +---+---+---+   +
|         A         |
+---+---+---+---+---+
`);

/** A tree with a snake on the short way. */
export const tree = readMaze(String.raw`
        +---+---+---+
      /         | a | \
    +---+---+   +   +
  /     |       |   |     \
+---+   +   +   +   +   +---+
|           |       |       |
+---+   +---+---+   +   +---+
  \               !       /
        +---+       +---+
      \ |             /
        +---+   +---+
            |   |
            +   +
            | A |
            +---+
`);
