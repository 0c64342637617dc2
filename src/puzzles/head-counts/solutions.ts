import type { Move, Solution } from '../../shell/solution';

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

/** By its lower edge. */
const liftCloth: Move = {
  watch: (level) => {
    const box = level.find('cloth')?.worldBox;
    return box && { draw: [30, box.height - 10].map((up) => ({ x: 0, y: box.y + up })) };
  },
};

/** One stroke over all who sit in the cage. */
const strokeAll: Move = {
  watch: (level) => {
    const crowd = level.find('crowd')?.children ?? [];
    return { draw: crowd.map(({ worldPosition }) => worldPosition) };
  },
};

export const solutions: Record<string, Solution> = {
  Level_DU_JiTuTongLong: [liftCloth, { wait: 1 }, strokeAll, { press: 'confirm' }],
  Level_DU_NiuYangTongJuan: [
    ...count('sheep', 3),
    ...count('cow', 6),
    ...callDog,
    { press: 'confirm' },
  ],
};
