import type { Move, Solution } from '../../shell/solution';
import { minus, type Node, type Point, plus } from '../../stage';
import { puzzles } from './characters';
import { behind, places } from './desk';
import { Piece } from './Piece';

/** Carries the i-th piece to its place; where it lies in the tray is told by chance. */
export function place(level: Node, i: number, beside: Point = { x: 0, y: 0 }): Move {
  const { node, given } = level.getAllBelow(Piece)[i];
  const goal = plus(plus({ x: 0, y: places().areaY }, given.right ?? { x: 0, y: 0 }), beside);
  const way = behind(minus(goal, node));
  return { draw: [node.position, plus(node, way)], in: 'charBroad' };
}

export const solutions: Record<string, Solution> = Object.fromEntries(
  puzzles.map(({ pieces }, puzzle) => [
    `3:${puzzle + 1}`,
    [...pieces.map((_, i) => ({ watch: (level: Node) => place(level, i) })), { press: 'ok' }],
  ]),
);
