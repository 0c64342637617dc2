import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_2: [...'624837915'].map((tile) => ({ press: `timu1_${tile}` })),
  Level_45: [1, 2, 3, 2, 1].flatMap((answer) => [{ press: `answer${answer}` }, { wait: 0.6 }]),
};
