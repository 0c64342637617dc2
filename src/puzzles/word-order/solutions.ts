import type { Solution } from '../../shell/solution';

const tap = (tiles: string): Solution => [...tiles].map((tile) => ({ press: `timu1_${tile}` }));

export const solutions: Record<string, Solution> = {
  Level_1: tap('492683571'),
  Level_2: tap('624837915'),
  Level_3: tap('83462157'),
  Level_45: [1, 2, 3, 2, 1].flatMap((answer) => [{ press: `answer${answer}` }, { wait: 0.6 }]),
};
