import type { Solution } from '../../shell/solution';

const way = [
  { x: -250, y: -180 },
  { x: -330, y: 150 },
  { x: -250, y: 290 },
  { x: 200, y: 240 },
];

export const solutions: Record<string, Solution> = {
  level_ropeAni_1: [{ draw: way, in: 'GameArea' }],
};
