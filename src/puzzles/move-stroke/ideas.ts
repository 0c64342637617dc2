import type { Ideas } from '../../shell/solution';
import { waysToWin } from './solutions';

/** The upright stroke in the middle of 田, moved so far up. */
const upright = (way: number) => [
  {
    draw: [
      { x: -10, y: 70 },
      { x: -10, y: 70 + way },
    ],
  },
  { press: 'ok' },
];

/** Other characters, and other strokes that make the same one. */
const more = waysToWin.map((ways, i) => [
  `${i + 1}`,
  Object.fromEntries(ways.slice(1).map(({ makes, moves }, n) => [`${makes}, ${n + 2}`, moves])),
]);

export const ideas: Ideas = {
  ...Object.fromEntries(more),
  '12': { 由: upright(110), 甲: upright(-110) },
};
