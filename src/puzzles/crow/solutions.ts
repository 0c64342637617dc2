import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_PIM_Crow: [
    {
      draw: [
        { x: 185, y: -262 },
        { x: 100, y: -30 },
      ],
    },
  ],
};
