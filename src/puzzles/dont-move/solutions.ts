import type { Solution } from '../../shell/solution';

const patience: Solution = [{ wait: 20 }];

export const solutions: Record<string, Solution> = {
  Level_PIM_DoNotMove1: patience,
  Level_PIM_DoNotMove2: patience,
};
