import { nextTo } from '../../kit/board';
import type { Field } from '../../kit/meadow';
import type { Board } from './boards';

/** How many steps each cell lies from a goal; cells without a way there are missing. */
export function stepsTo({ grid }: Field, goal: number): ReadonlyMap<number, number> {
  const steps = new Map([[goal, 0]]);
  for (const [cell, count] of steps)
    for (const next of nextTo(grid, cell))
      if (!steps.has(next) && grid.signs[next] !== '~') steps.set(next, count + 1);
  return steps;
}

/** All strokes that meet nobody twice, as lists of sheep. */
export function* strokes({ sheep, roads }: Board): Generator<number[]> {
  const way: number[] = [];
  function* go(at: number): Generator<number[]> {
    way.push(at);
    yield [...way];
    for (const ends of roads) {
      if (!ends.includes(at)) continue;
      const next = ends[0] === at ? ends[1] : ends[0];
      if (!way.includes(next)) yield* go(next);
    }
    way.pop();
  }
  for (const start of sheep.keys()) yield* go(start);
}

export const forceOf = ({ sheep }: Board, way: readonly number[]): number =>
  way.reduce((sum, one) => sum + sheep[one].force, 0);

/** The strongest army that one stroke can gather. */
export function strongest(board: Board): number[] {
  let best: number[] = [];
  for (const way of strokes(board)) if (forceOf(board, way) > forceOf(board, best)) best = way;
  return best;
}
