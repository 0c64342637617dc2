import type { Solution } from '../../shell/solution';
import { full, start } from './places';

/** Which coin goes where; the upper row stays. The one outside comes last. */
const moves = [
  [6, 8],
  [8, 9],
  [7, 6],
  [3, 5],
  [5, 7],
  [4, 3],
  [9, 4],
];

export const solutions: Record<string, Solution> = {
  level_dogcoin: [
    ...moves.flatMap(
      ([from, to]): Solution => [
        { draw: [start[from], full[to]], in: 'GameArea', seconds: 0.3 },
        { wait: 0.3 },
      ],
    ),
  ],
};
