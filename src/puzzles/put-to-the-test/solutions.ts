import type { Move, Solution } from '../../shell/solution';
import { ColaBottle, ColaState } from './ColaBottle';

const up = (x: number): Move => ({ draw: [-100, 100].map((y) => ({ x, y })) });

/** Each bottle is shaken and opened; then one taps the one that sprays. */
const tryCola = (x: number): Move[] => [
  {
    draw: [0, 90, -90, 90, -90, 90, -90, 90, -90, 0].map((way) => ({ x: x + way, y: -100 })),
    seconds: 1.1,
  },
  { draw: [98, 40].map((y) => ({ x, y })), seconds: 0.2 },
];

const tapTheReal: Move = {
  watch: (level) => {
    const real = level.getAllBelow(ColaBottle).find(({ truth }) => truth === ColaState.CORRECT);
    return real && { tap: real.node.worldPosition };
  },
};

export const solutions: Record<string, Solution> = {
  Level_PIM_Cola: [...[-230, 0, 230].flatMap(tryCola), tapTheReal],
  Level_PIM_FakeMan: [
    { draw: [-380, -380, -200].map((y) => ({ x: 0, y })), seconds: 1 },
    { wait: 0.5 },
    { tap: { x: 0, y: 150 } },
  ],
  Level_PIM_Water: [up(-170), up(170), { wait: 0.6 }, { tap: { x: 170, y: 0 } }],
  Level_PIM_Xigua: [{ tap: 'Correct' }],
  Level_PIM_Choice1: [{ press: 'block5' }],
};
