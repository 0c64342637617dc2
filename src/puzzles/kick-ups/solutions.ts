import { LevelBase } from '../../shell/levels';
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';

/** Whoever is followed must be pulled ahead. */
const AHEAD = 3;

function follow(level: Node): Move {
  const [player, bird] = [level.child('player'), level.child('shuttlecock')];
  if (!player || !bird || level.get(LevelBase)?.hadEnd) return { wait: 0 };
  const { x, y } = player;
  const goal = x + AHEAD * (bird.x - x);
  return { seconds: 0.3, draw: [x, goal, goal].map((to) => ({ x: to, y })) };
}

export const solutions: Record<string, Solution> = {
  level_1: Array.from({ length: 70 }, () => ({ watch: follow })),
};
