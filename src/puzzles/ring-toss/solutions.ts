import type { Solution } from '../../shell/solution';

/** The spare that is next in the row goes straight over the stick. */
const carry: Solution = [
  {
    in: 'GameNode',
    draw: [
      { x: -30, y: 180 },
      { x: 120, y: 330 },
      { x: 200, y: 330 },
    ],
  },
  { wait: 1 },
];

export const solutions: Record<string, Solution> = {
  Level_REM_CoverDoughnut: [{ wait: 1.2 }, ...carry, ...carry, ...carry],
};
