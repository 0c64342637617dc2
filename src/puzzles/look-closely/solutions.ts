import type { Solution } from '../../shell/solution';

const sunToTheRight = { draw: [0, 400].map((x) => ({ x, y: 0 })), in: 'sun' };

export const solutions: Record<string, Solution> = {
  Level_DU_2: [{ tap: 'cake12' }],
  Level_PIM_Follower1: [sunToTheRight, { wait: 1 }, { tap: { x: 60, y: -40 } }],
};
