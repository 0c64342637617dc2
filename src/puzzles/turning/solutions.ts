import { LevelBase } from '../../shell/levels';
import type { Move, Solution } from '../../shell/solution';

/** Turns the resting pony upright, with a pull at the handle's height; a smaller one mends it. */
const turnUpright: Move = {
  watch: (level) => {
    if (level.getBelow(LevelBase)?.hadEnd) return { wait: 0 };
    const angle = level.find('horse')?.angle ?? 0;
    const lean = ((((angle + 180) % 360) + 360) % 360) - 180;
    const way = -lean / 0.4;
    return { draw: [-way / 2, way / 2].map((y) => ({ x: 250, y })) };
  },
};

export const solutions: Record<string, Solution> = {
  Level_PIM_RotHorse: [{ press: 'pause' }, { wait: 0.5 }, turnUpright, turnUpright, turnUpright],
};
