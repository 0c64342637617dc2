import { LevelBase } from '../../shell/levels';
import type { Move, Solution } from '../../shell/solution';
import { shortWay, turned } from '../../stage';

/** Turns the resting pony upright by its handle; a smaller turn mends it. */
const turnUpright: Move = {
  watch: (level) => {
    const [horse, crank, handle] = ['horse', 'crank', 'handle'].map((name) => level.find(name));
    if (level.getBelow(LevelBase)?.hadEnd || !horse || !crank || !handle) return { wait: 0 };
    const lean = shortWay(horse.angle);
    const at = (share: number) => turned({ x: handle.x, y: 0 }, crank.angle - share * lean);
    return { draw: Array.from({ length: 13 }, (_, i) => at(i / 12)), in: 'wheel' };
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
