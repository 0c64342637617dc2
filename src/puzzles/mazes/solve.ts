import { placeOf } from '../../kit/board';
import type { Point } from '../../stage';
import { type Maze, PITCH } from './maze';

/** A shortest chain of states from the first to one that is a goal; empty when there is none. */
function shortest<State>(
  start: State,
  next: (state: State) => State[],
  isGoal: (state: State) => boolean,
): State[] {
  const seen = new Map<string, State | null>([[JSON.stringify(start), null]]);
  const queue = [start];
  for (const state of queue) {
    if (isGoal(state)) {
      const chain: State[] = [];
      for (let at: State | null = state; at !== null; at = seen.get(JSON.stringify(at)) ?? null)
        chain.unshift(at);
      return chain;
    }
    for (const other of next(state)) {
      const key = JSON.stringify(other);
      if (seen.has(key)) continue;
      seen.set(key, state);
      queue.push(other);
    }
  }
  return [];
}

/** The cells from one sign to another, around all that is dangerous (!). */
export const wayThrough = (maze: Maze, from: string, to: string): number[] =>
  shortest(
    maze.signs.indexOf(from),
    (cell) => maze.doors[cell].filter((other) => maze.signs[other] !== '!'),
    (cell) => maze.signs[cell] === to,
  );

/**
 * Ways from a to A and from b to B for two who walk at the same pace and never come as near as one
 * cell. Whoever has to wait walks to and fro.
 */
export function waysApart(maze: Maze): [number[], number[]] {
  const { doors, signs } = maze;
  const steps = (cell: number, home: string) => (signs[cell] === home ? [cell] : [...doors[cell]]);
  const apart = (a: number, b: number) => a !== b && !doors[a].includes(b);
  const chain = shortest(
    [signs.indexOf('a'), signs.indexOf('b')],
    ([a, b]) =>
      steps(a, 'A').flatMap((nextA) =>
        steps(b, 'B')
          .filter((nextB) => apart(nextA, nextB) && apart(nextA, b) && apart(a, nextB))
          .map((nextB) => [nextA, nextB]),
      ),
    ([a, b]) => signs[a] === 'A' && signs[b] === 'B',
  );
  // Who is home early stops there.
  const walked = (who: 0 | 1, home: string) => {
    const cells = chain.map((pair) => pair[who]);
    return cells.slice(0, cells.findIndex((cell) => signs[cell] === home) + 1);
  };
  return [walked(0, 'A'), walked(1, 'B')];
}

export const placesOf = (maze: Maze, cells: readonly number[]): Point[] =>
  cells.map((cell) => placeOf(maze, cell, PITCH));
