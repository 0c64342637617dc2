import type { Move, Solution } from '../../shell/solution';
import { stage } from '../../stage';

/** Carries the word from the title into the display. */
const carry: Move = {
  watch: (level) => {
    const display = level.find('timeShow')?.worldPosition;
    const word = stage.overlay.find('targetTimeShow');
    if (display && word) return { draw: [word.worldPosition, display] };
  },
};

export const solutions: Record<string, Solution> = {
  Level_PIM_TimeOut: [{ press: 'start' }, { wait: 0.5 }, carry],
};
