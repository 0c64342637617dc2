import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  level_cutMeat_1: [
    {
      draw: [
        { x: 0, y: 215 },
        { x: 0, y: -215 },
      ],
      in: 'board',
    },
    {
      draw: [
        { x: -90, y: -285 },
        { x: -165, y: 150 },
      ],
    },
  ],
};
