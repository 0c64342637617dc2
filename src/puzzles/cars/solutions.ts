import type { Move, Solution } from '../../shell/solution';
import type { Point } from '../../stage';

const buckle: Move = {
  watch: (level) => {
    const [from, to] = ['box', 'safetyBeltBuckle02'].map((name) => level.find(name)?.worldPosition);
    if (from && to) return { draw: [from, to] };
  },
};

const drive = (car: string, to: Point): Move => ({
  watch: (level) => {
    const from = level.find(car)?.position;
    return from && { draw: [from, to] };
  },
});

export const solutions: Record<string, Solution> = {
  Level_DU_12: [buckle, { wait: 0.3 }, { press: 'brake' }],
  Level_DU_14: [
    drive('car-top-red', { x: -230, y: -300 }),
    drive('car-top-blue', { x: 230, y: -300 }),
    drive('carB', { x: 0, y: 236 }),
  ],
  Level_PIM_Road1: [{ press: 'light' }],
  Level_PIM_Road2: [{ draw: [-160, 260].map((y) => ({ x: 0, y })) }],
  Level_REM_12: [{ press: 'BulbClick' }, { press: 'goHomeClick' }],
};
