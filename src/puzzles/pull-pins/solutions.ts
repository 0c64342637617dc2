import type { Move, Solution } from '../../shell/solution';

/** Pulls a pin by its ring. */
export const pull = (name: string): Move => ({
  draw: [
    { x: 0, y: 0 },
    { x: name.startsWith('floor') ? 105 : 170, y: 0 },
  ],
  in: name,
});

export const solutions: Record<string, Solution> = {
  level_cat_1: [pull('gate'), { wait: 3 }, pull('floor')],
};
