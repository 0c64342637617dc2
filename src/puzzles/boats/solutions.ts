import type { Solution } from '../../shell/solution';

/** Everything that can be moved, and where to. */
export const bring = (x: number, y: number, toX: number, toY: number): Solution => [
  {
    draw: [
      { x, y },
      { x: toX, y: toY },
    ],
  },
  { wait: 0.5 },
];

export const load = (...stones: number[]): Solution =>
  stones.flatMap((stone) => bring(-255 + stone * 170, -355, 150, -60));

/** It sleeps on the bridge. */
export const tortoise = bring(-285, 136, 150, 60);

export const man = bring(230, -290, 110, -100);
export const log = bring(-190, -276, -190, -110);

export const solutions: Record<string, Solution> = {
  Level_PIM_Boat1: [...log, ...man, ...bring(40, -316, 110, -80), ...bring(180, -10, -190, -100)],
  Level_KAV_WolfAndSheep6: [...bring(-200, -276, 120, -276), ...bring(120, -276, 0, -20)],
  Level_PIM_Bridge: [...load(0, 1, 2, 3), ...tortoise, { press: 'anniu' }],
};
