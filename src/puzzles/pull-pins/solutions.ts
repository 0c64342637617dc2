import type { Move, Solution } from '../../shell/solution';

/** Pins for which there is only room to the side. */
const SIDEWAYS = ['floor', 'hook', 'shelf', 'base', 'lid', 'slide'];

/** Pulls a pin by its ring. */
export const pull = (name: string): Move => ({
  draw: [
    { x: 0, y: 0 },
    { x: SIDEWAYS.includes(name) ? 105 : 170, y: 0 },
  ],
  in: name,
});

/** Pins one after the other; a number waits so many seconds. */
export const pulls = (order: string): Solution =>
  order.split(' ').map((word) => (Number(word) ? { wait: Number(word) } : pull(word)));

export const solutions: Record<string, Solution> = {
  level_cat_1: pulls('gate 3 floor 3 gate2'),
  level_cat_2: pulls('hook 1 gate 3 floor'),
  level_cat_3: pulls('bar 1 gate 3 gate2'),
  level_cat_4: pulls('gate 3 floor 3 gate2'),
  level_cat_5: pulls('chazi2 chazi1 3 floor'),
  level_cat_6: pulls('gate 3 floor'),
  level_fish_1: pulls('lid floor'),
};
