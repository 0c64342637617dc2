import type { Solution } from '../../shell/solution';
import type { Point } from '../../stage';

const ring = ({ x, y }: Point, radius: number): Point[] =>
  Array.from({ length: 19 }, (_, i) => ({
    x: x + radius * Math.sin((i / 18) * 2 * Math.PI),
    y: y + radius * Math.cos((i / 18) * 2 * Math.PI),
  }));

export const solutions: Record<string, Solution> = {
  Level_JOT_BallSheep_1: [
    { draw: ring({ x: 215, y: 640 }, 60) },
    { wait: 0.4 },
    {
      draw: [
        { x: 215, y: 640 },
        { x: 50, y: 720 },
      ],
      seconds: 1.2,
    },
  ],
};
