import type { Solution } from '../../shell/solution';

const inAndShut: Solution = [
  { tap: 'door' },
  { draw: [-320, 80].map((y) => ({ x: 0, y })) },
  { tap: 'door' },
];

export const solutions: Record<string, Solution> = {
  Level_PIM_Sheep1: inAndShut,
  Level_PIM_Sheep2: inAndShut,
  Level_PIM_Sheep3: inAndShut,
};
