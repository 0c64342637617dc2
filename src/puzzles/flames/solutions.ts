import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_PIM_3: [{ tilt: { x: 9.6, y: 1.5, z: 0 } }, { wait: 2 }],
};
