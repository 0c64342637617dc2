import type { Solution } from '../../shell/solution';

const tap = (...emojis: number[]): Solution => emojis.map((emoji) => ({ press: `emoji${emoji}` }));

export const solutions: Record<string, Solution> = {
  Level_72: tap(2, 4, 0),
  Level_73: tap(1, 5),
  Level_74: tap(3, 0, 5),
};
