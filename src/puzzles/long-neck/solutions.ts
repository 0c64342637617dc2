import { LevelBase } from '../../shell/levels';
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';

const REACH = 20;
/** How far the thumb is below the head. */
const GRIP = 170;

/** The body goes to where the lowest piece will come down. */
function follow(level: Node): Move | undefined {
  if (level.get(LevelBase)?.hadEnd) return { wait: 0 };
  const tortoise = level.child('tortoise');
  if (!tortoise) return undefined;
  const { x, y } = tortoise;
  const falling = level.children.filter((node) => node.name === 'gb' && node.active && node.y > y);
  const [next] = falling.sort((a, b) => a.y - b.y);
  if (!next || Math.abs(next.x - x) < REACH) return undefined;
  return { seconds: 0.2, draw: [x, next.x].map((to) => ({ x: to, y: y - GRIP })) };
}

export const solutions: Record<string, Solution> = {
  Level_REM_PickGold: [
    { tap: { x: 0, y: -GRIP } },
    ...Array.from({ length: 10 }, () => ({ watch: follow })),
  ],
};
