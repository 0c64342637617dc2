import type { Move, Solution } from '../../shell/solution';
import { distance, stage } from '../../stage';
import { Level_DU_8 } from './Level_DU_8';

/** The stone in the title goes where black lacks one of two; a second try mends the first. */
const carry: Move = {
  watch: (level) => {
    const from = level.need(Level_DU_8).given.black.worldPosition;
    const to = stage.canvas.find('6-1')?.worldPosition;
    if (to) return distance(from, to) < 1 ? { wait: 0 } : { draw: [from, to] };
  },
};

export const solutions: Record<string, Solution> = {
  Level_DU_8: [{ wait: 0.4 }, carry, { wait: 0.3 }, carry, { wait: 0.3 }, { press: '7-0' }],
};
