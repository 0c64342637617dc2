import type { Solution } from '../../shell/solution';

/** Presses a plus so many times. */
export const count = (name: string, times: number): Solution =>
  Array.from({ length: times }, () => ({ press: `${name}+` }));

export const callDog: Solution = [
  {
    draw: [
      { x: 0, y: 225 },
      { x: 0, y: -40 },
    ],
  },
];

export const solutions: Record<string, Solution> = {
  Level_DU_JiTuTongLong: [...count('left', 8), ...count('right', 12), { press: 'confirm' }],
  Level_DU_NiuYangTongJuan: [
    ...count('sheep', 3),
    ...count('cow', 6),
    ...callDog,
    { press: 'confirm' },
  ],
};
