import type { Move, Solution } from '../../shell/solution';

/** To one side and back, each time another one. */
export const shake = (times: number): Move[] =>
  Array.from({ length: times }, (_, i): Move[] => {
    const draw = [0, i % 2 ? -100 : 100, 0].map((x) => ({ x, y: 0 }));
    return [{ draw, in: 'zone', seconds: 0.28 }, { wait: 0.4 }];
  }).flat();

/** From a tray to one of the plate's four places. */
export const serve = (tray: string, place: number, shakes = 0): Move[] => [
  { tap: tray },
  { wait: 1.3 },
  ...shake(shakes),
  {
    draw: [
      { x: 0, y: 0 },
      { x: 182 * (place - 1.5), y: 285 },
    ],
    in: 'zone',
  },
  { wait: 2.6 },
];

export const solutions: Record<string, Solution> = {
  level_dacai: [...serve('0_r', 0), ...serve('1_r', 1), ...serve('1_s', 2), ...serve('0_t', 3)],
  level_dacai2: [...serve('0_t', 0), ...serve('0_r', 1), ...serve('0_s', 2), ...serve('2_r', 3)],
  // As much as the tip says.
  level_dacai3: [
    ...serve('0_r', 0, 4),
    ...serve('0_y', 1, 7),
    ...serve('0_t', 2, 3),
    ...serve('1_r', 3, 4),
  ],
};
