import type { Move, Solution } from '../../shell/solution';
import { direction, minus, type Node } from '../../stage';
import { getItem } from './getItem';
import { RotatePlayer } from './RotatePlayer';
import { RotateTarget } from './RotateTarget';

/** Degrees ahead of the cat at which she jumps. */
const NEAR = 16;

const tap: Move = { tap: { x: 0, y: -300 } };

/** Taps when something comes near that she had better not meet yet. */
function jump(level: Node): Move | undefined {
  const planet = level.find('planet');
  const cat = level.getBelow(RotatePlayer);
  if (!cat?.isReady) return undefined;
  const value = cat.ValueCurr;
  const isBad = (node: Node) =>
    node.name === 'cactus' ||
    (node.get(getItem)?.given.ValueChange ?? 1) < 0 ||
    (node.get(RotateTarget)?.getValue() ?? 0) > value;
  const isNear = (node: Node) => {
    const place = minus(node.worldPosition, planet?.worldPosition ?? { x: 0, y: 0 });
    const ahead = 90 - direction({ x: 0, y: 0 }, place);
    return ahead > 0 && ahead < NEAR;
  };
  const comes = planet?.children.some((node) => node.active && isBad(node) && isNear(node));
  return comes ? tap : undefined;
}

/** The first jump sets the world going. Over the mouse, the minus and the cactus; then she is strong enough. */
export const solutions: Record<string, Solution> = {
  Level_KAV_Rotate: [
    { wait: 0.5 },
    tap,
    ...Array.from({ length: 3 }, () => [{ watch: jump }, { wait: 0.4 }]).flat(),
    { wait: 4.5 },
  ],
};
