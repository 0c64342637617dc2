import type { Move, Solution } from '../../shell/solution';

/** Taps a note twice, by its place from the left. */
export const foldAt = (place: number): Solution => {
  const tap: Move = { tap: { x: (place - 4) * 76, y: 0 }, in: 'MoneyNode' };
  return [tap, tap, { wait: 0.2 }];
};

export const solutions: Record<string, Solution> = {
  Level_SmallGoal: [1, 2, 3, 4, 5, 6, 7, 8].flatMap(foldAt),
};
