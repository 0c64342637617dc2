/*
 * Solves the crow level with one drag up from the crow.
 */
import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_PIM_Crow: [
    {
      draw: [
        { x: 168, y: -310 },
        { x: 100, y: 0 },
      ],
    },
  ],
};
