import type { Solution } from '../../shell/solution';

/** The spare that is next in the row goes straight over the stick. */
const carry: Solution = [
  {
    in: 'GameNode',
    draw: [
      { x: -30, y: 180 },
      { x: 20, y: 330 },
      { x: 60, y: 330 },
    ],
  },
  { wait: 1 },
];

const flick: Solution = [{ seconds: 0.08, draw: [-460, -260].map((y) => ({ x: 0, y })) }];

export const solutions: Record<string, Solution> = {
  Level_DU_TQ: [
    ...Array.from({ length: 3 }, () => [{ press: 'egg' }, { wait: 0.1 }]).flat(),
    { wait: 0.4 },
    ...flick,
  ],
  Level_REM_CoverDoughnut: [{ wait: 1.2 }, ...carry, ...carry, ...carry],
};
