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
  Level_JOT_Ball_1: [
    {
      draw: [
        { x: 290, y: 640 },
        { x: 310, y: 520 },
        { x: 440, y: 520 },
        { x: 460, y: 640 },
      ],
    },
    {
      draw: [
        { x: 375, y: 300 },
        { x: 375, y: 340 },
      ],
      seconds: 10,
    },
  ],
  Level_JOT_Ball_2: [
    {
      draw: [
        { x: 80, y: 760 },
        { x: 90, y: 600 },
        { x: 250, y: 600 },
        { x: 260, y: 760 },
        { x: 490, y: 760 },
        { x: 500, y: 600 },
        { x: 660, y: 600 },
        { x: 670, y: 760 },
      ],
    },
    {
      draw: [
        { x: 375, y: 300 },
        { x: 375, y: 340 },
      ],
      seconds: 10,
    },
  ],
  Level_JOT_Ball_3: [
    {
      draw: [
        { x: 250, y: 630 },
        { x: 260, y: 480 },
        { x: 490, y: 480 },
        { x: 500, y: 630 },
      ],
    },
    {
      draw: [
        { x: 375, y: 300 },
        { x: 375, y: 340 },
      ],
      seconds: 10,
    },
  ],
  Level_JOT_Ball2_1: [
    {
      draw: [
        { x: 60, y: 600 },
        { x: 340, y: 600 },
      ],
    },
    {
      draw: [
        { x: 60, y: 600 },
        { x: 340, y: 600 },
      ],
    },
  ],
  Level_JOT_Ball2_2: [
    {
      draw: [
        { x: 60, y: 600 },
        { x: 340, y: 600 },
      ],
    },
  ],
};
