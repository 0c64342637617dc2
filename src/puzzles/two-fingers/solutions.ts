import type { Move, Solution } from '../../shell/solution';

/** Two fingers one above the other, from so far to so far from their middle. */
const spread = (y: number, from: number, to: number): Move => ({
  fingers: [1, -1].map((side) => [from, to].map((away) => ({ x: 0, y: y + side * away }))),
  seconds: 0.5,
});

const shoot: Move = {
  draw: [-350, -490].map((y) => ({ x: 0, y })),
  seconds: 0.4,
};

export const solutions: Record<string, Solution> = {
  Level_PIM_1: [spread(190, 50, 130), { wait: 0.3 }, shoot],
  Level_REM_6: [spread(0, 60, 220), { wait: 0.6 }, { tap: 'Diamond' }],
  Level_DU_7: [spread(0, 150, 60), { wait: 0.8 }, { tap: 'zigzagSpoon' }],
  Level_PIM_Fengshan: [
    {
      fingers: [-200, 200].map((x) => [0, 1].map((move) => ({ x: x + move, y: -320 }))),
      seconds: 2.2,
    },
  ],
  Level_PIM_HideOx: [
    { draw: [0, -300].map((x) => ({ x, y: 0 })), in: 'bush' },
    {
      fingers: [-1, 1].map((side) => [30, 100].map((x) => ({ x: side * x, y: 0 }))),
      in: 'cow',
      seconds: 0.5,
    },
  ],
};
