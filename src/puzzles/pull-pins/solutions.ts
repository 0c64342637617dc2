import type { Move, Solution } from '../../shell/solution';

/** Pins that are pulled out to the side: there is less room. */
const SIDEWAYS = ['floor', 'hook', 'shelf', 'base', 'lid', 'slide'];

/** Pulls a pin by its ring. */
export const pull = (name: string): Move => ({
  draw: [
    { x: 0, y: 0 },
    { x: SIDEWAYS.includes(name) ? 105 : 170, y: 0 },
  ],
  in: name,
});

export const solutions: Record<string, Solution> = {
  level_cat_1: [pull('gate'), { wait: 3 }, pull('floor'), { wait: 3 }, pull('gate2')],
  level_cat_2: [pull('hook'), { wait: 1 }, pull('gate'), { wait: 3 }, pull('floor')],
  level_cat_3: [pull('bar'), { wait: 1 }, pull('gate'), { wait: 3 }, pull('gate2')],
  level_cat_4: [pull('gate'), { wait: 3 }, pull('floor'), { wait: 3 }, pull('gate2')],
  level_cat_5: [pull('chazi2'), pull('chazi1'), { wait: 3 }, pull('floor')],
  level_fish_1: [pull('lid'), pull('floor')],
};
