import type { Ideas } from '../../shell/solution';
import { waysToWin } from './solutions';

/** Other characters, and other strokes that make the same one. */
export const ideas: Ideas = Object.fromEntries(
  waysToWin.map((ways, i) => [
    `${i + 1}`,
    Object.fromEntries(ways.slice(1).map(({ makes, moves }, n) => [`${makes}, ${n + 2}`, moves])),
  ]),
);
