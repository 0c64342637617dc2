import { readTown, type Stop } from './beat';

/** Whoever always takes the largest number is trapped, and so is whoever runs after thieves at once. */
export const towns: Readonly<Record<string, readonly Stop[]>> = {
  Level_KAV_CathTheilf3: readTown(`
    3 - P1 - T10
    | . |  . |
    2 - 3  - 6
    | . .  . |
    3 - o  - T6
  `),
  Level_KAV_CathTheilf2: readTown(`
    5   - T10 - P2
    |   . .   / |
    7   . 2   - 1
    |   . |   / |
    T19 - 4   - T9
    |   . |   / |
    7   - 7   - 3
  `),
  Level_KAV_CathTheilf: readTown(`
    7   - 3  - T9 - T9
    |   / .  . |  . |
    T8  - 6  . 5  - 3
    .   . |  / |  / |
    T16 - 6  . o  - 5
    |   \\ .  . .  . |
    1   - P2 - 3  - 5
  `),
};
