import { LevelBase } from '../../shell/levels';
import type { Move, Solution } from '../../shell/solution';
import { turned } from '../../stage';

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

/** The alarm rings at seven. */
const setAlarm: Move = {
  draw: [0, 3, 5, 7].map((hour) => turned({ x: 0, y: 130 }, -30 * hour)),
  in: 'clock',
};

/** Thirteen times around, clockwise. */
const countSheep: Move = {
  draw: Array.from({ length: 13 * 24 + 1 }, (_, i) => turned({ x: 0, y: 250 }, -15 * i)),
  in: 'bed',
  seconds: 20,
};

export const solutions: Record<string, Solution> = {
  Level_PIM_RotHorse: [{ press: 'pause' }, { wait: 0.5 }, turnUpright, turnUpright, turnUpright],
  Level_PIM_Time1: [
    setAlarm,
    { wait: 0.8 },
    ...Array.from({ length: 5 }, (): Move => ({ press: 'less' })),
    { press: 'confirm' },
  ],
  Level_PIM_Sleep: [countSheep],
};
