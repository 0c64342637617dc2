import { ellipse } from '../../kit/strokes';
import type { Move, Solution } from '../../shell/solution';

const drag = (from: [x: number, y: number], to: [x: number, y: number], seconds: number): Move => ({
  draw: [from, to].map(([x, y]) => ({ x, y })),
  seconds,
});

/** From one upper end down, across and up to the other. */
const bowl = (left: number, right: number, top: number, bottom: number): Move => ({
  draw: [
    { x: left, y: top },
    { x: left + 15, y: bottom },
    { x: right - 15, y: bottom },
    { x: right, y: top },
  ],
});

/** Pulls the carrier up so far that it may sink until the time is up, also when no finger holds it. */
const lift = (x: number, y: number): Move => drag([x, y], [x, y + 150], 1);

/** When one of the balls has sunk as low as that. */
const below = (index: number, height: number, then: Move): Move => ({
  watch: (level) => {
    const ball = level.find('yangNodes')?.children[index];
    return ball && ball.y < height ? then : undefined;
  },
  shows: then,
});

export const solutions: Record<string, Solution> = {
  Level_JOT_BallSheep_1: [
    { draw: ellipse({ x: 200, y: 570 }, 60) },
    { wait: 0.4 },
    drag([200, 570], [40, 560], 1.2),
  ],
  Level_JOT_BallSheep_2: [
    drag([170, 700], [170, 570], 0.3),
    { wait: 0.4 },
    drag([170, 630], [40, 630], 1.2),
  ],
  Level_JOT_BallSheep_3: [
    drag([170, 640], [170, 510], 0.3),
    { wait: 0.4 },
    drag([170, 570], [40, 570], 1.2),
  ],
  Level_JOT_Ball_1: [bowl(270, 480, 640, 500), { wait: 0.2 }, lift(575, 450)],
  Level_JOT_Ball_2: [
    {
      draw: [
        [80, 760],
        [90, 600],
        [250, 600],
        [260, 760],
        [490, 760],
        [500, 600],
        [660, 600],
        [670, 760],
      ].map(([x, y]) => ({ x, y })),
    },
    { wait: 0.2 },
    lift(375, 330),
  ],
  Level_JOT_Ball_3: [
    bowl(245, 505, 705, 480),
    below(0, 610, drag([375, 320], [130, 300], 0.6)),
    below(1, 610, drag([130, 300], [620, 280], 1)),
    below(2, 610, drag([620, 300], [375, 380], 1)),
  ],
  Level_JOT_Ball2_1: [
    drag([130, 690], [130, 440], 0.5),
    { wait: 0.2 },
    drag([130, 320], [640, 320], 0.8),
  ],
  Level_JOT_Ball2_2: [
    { draw: ellipse({ x: 375, y: 640 }, 100) },
    { wait: 0.2 },
    {
      draw: [
        { x: 375, y: 640 },
        { x: 560, y: 420 },
        { x: 680, y: 420 },
        { x: 560, y: 420 },
        { x: 375, y: 600 },
        { x: 190, y: 420 },
        { x: 60, y: 420 },
      ],
      seconds: 2.5,
    },
  ],
};
