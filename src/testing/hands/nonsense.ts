import type { Move, Solution } from '../../shell/solution';
import { Button, type Node, type Point, stage } from '../../stage';
import { topTarget } from '../../stage/touch';

type Random = () => number;

/** Between places that are asked what a touch there would meet. */
const MESH = 24;
const MOST_CORNERS = 4;

const pick = <T>(random: Random, list: readonly T[]): T => list[Math.floor(random() * list.length)];

const isInLevel = (node: Node | null): boolean =>
  node === stage.canvas || (!!node && isInLevel(node.parent));

/** Everything in the level that answers touches, with places on it; seen from the screen's middle. */
function touchables(): Map<Node, Point[]> {
  const found = new Map<Node, Point[]>();
  const [top, bottom] = [stage.height / 2 - 220, 150 - stage.height / 2];
  for (let y = bottom; y < top; y += MESH)
    for (let x = -351; x < 351; x += MESH) {
      const node = topTarget({ x, y });
      if (!node || !isInLevel(node)) continue;
      found.set(node, [...(found.get(node) ?? []), { x, y }]);
    }
  return found;
}

/** Small things are as likely as large ones. */
function placeToTouch(random: Random, wanted: (node: Node) => boolean = () => true): Point {
  const all = [...touchables()];
  const fitting = all.filter(([node]) => wanted(node));
  const [, places] = pick(random, fitting.length > 0 ? fitting : all) ?? [];
  const { x, y } = places ? pick(random, places) : anywhere(random);
  return { x: x + (random() - 0.5) * MESH, y: y + (random() - 0.5) * MESH };
}

const anywhere = (random: Random): Point => ({
  x: (random() - 0.5) * 702,
  y: 150 + random() * (stage.height - 370) - stage.height / 2,
});

/** Straight as often as not. */
function line(random: Random): Point[] {
  const isDraggable = (node: Node) => !node.get(Button);
  const corners = random() < 0.5 ? 1 : 2 + Math.floor(random() * (MOST_CORNERS - 1));
  const from = placeToTouch(random, isDraggable);
  // Half of them end on something, as whoever drags things wants it.
  const to = random() < 0.5 ? placeToTouch(random, isDraggable) : anywhere(random);
  return [from, ...Array.from({ length: corners - 1 }, () => anywhere(random)), to];
}

/**
 * Somebody who touches the level as its solution does, but anywhere: so many strokes, taps or
 * presses. Each move is made up only when it is asked for, of what can be touched by then.
 */
export function* nonsense(solution: Solution, random: Random): Generator<Move> {
  const buttons = solution.flatMap((move) => ('press' in move ? move.press : []));
  for (const move of solution) {
    if ('wait' in move) yield { wait: move.wait * 2 * random() };
    else if ('press' in move) yield { press: pick(random, buttons) };
    else if ('tap' in move) yield { tap: placeToTouch(random), in: 'Canvas' };
    else if ('draw' in move) yield { draw: line(random), in: 'Canvas' };
    else yield { fingers: move.fingers.map(() => line(random)), in: 'Canvas' };
  }
}
