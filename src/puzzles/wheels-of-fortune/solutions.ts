import type { Solution } from '../../shell/solution';
import { turned } from '../../stage';

const MIDDLE = { x: 0, y: 20 };
const onDial = (angle: number, far: number) => {
  const { x, y } = turned({ x: 0, y: far }, angle);
  return { x: MIDDLE.x + x, y: MIDDLE.y + y };
};
/** The finger rests there. */
const hold = [onDial(172, 130), onDial(172, 130)];

export const solutions: Record<string, Solution> = {
  Level_KAV_LuckDraw1: [{ press: 'start' }, { seconds: 12, draw: hold }],
  // The phone stands on its head, a little aslant.
  Level_KAV_LuckDraw2: [
    { press: 'start' },
    { wait: 0.6 },
    ...Array.from({ length: 480 }, () => [
      { tilt: { x: 4.5, y: -8.7, z: 0 } },
      { wait: 1 / 60 },
    ]).flat(),
  ],
  Level_PIM_LuckDraw: [
    { seconds: 1, draw: Array.from({ length: 19 }, (_, i) => onDial(10 * i, 180)) },
    { press: 'start' },
  ],
};
