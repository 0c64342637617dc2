import type { Move, Solution } from '../../shell/solution';
import { stage } from '../../stage';

/** The stone in the title goes where black lacks one of two. */
const carry: Move = {
  watch: (level) => {
    const [from, to] = [stage.overlay.find('black'), level.find('6-1')];
    if (from && to) return { draw: [from.worldPosition, to.worldPosition] };
  },
};

export const solutions: Record<string, Solution> = {
  Level_DU_8: [{ wait: 0.4 }, carry, { wait: 0.3 }, { press: '7-0' }],
};
