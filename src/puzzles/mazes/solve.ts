import { cellWith, placeOf, shortestChain } from '../../kit/board';
import type { Point } from '../../stage';
import { isSlanted, type Maze, openTo, pitchOf } from './maze';

/** Where one can go from a cell. */
const doorsOf = (maze: Maze, cell: number): number[] =>
  openTo(maze, cell).filter((other) => !isSlanted(maze, other));

/** The shortest way from one sign to another. Throws when there is none. */
export function wayThrough(maze: Maze, from: string, to: string): number[] {
  const way = shortestChain(
    cellWith(maze, from),
    (cell) => doorsOf(maze, cell),
    (cell) => maze.signs[cell] === to,
  );
  if (!way) throw new Error(`no way leads from ${from} to ${to}`);
  return way;
}

/**
 * Ways from A to a and from B to b for two who walk at the same pace and never come as near as one
 * cell. Whoever has to wait walks to and fro. Throws when there are none.
 */
export function waysApart(maze: Maze): [number[], number[]] {
  const { signs } = maze;
  const doors = signs.map((_, cell) => doorsOf(maze, cell));
  const steps = (cell: number, goal: string) => (signs[cell] === goal ? [cell] : doors[cell]);
  const apart = (a: number, b: number) => a !== b && !doors[a].includes(b);
  const chain = shortestChain(
    [signs.indexOf('A'), signs.indexOf('B')],
    ([a, b]) =>
      steps(a, 'a').flatMap((nextA) =>
        steps(b, 'b')
          .filter((nextB) => apart(nextA, nextB) && apart(nextA, b) && apart(a, nextB))
          .map((nextB) => [nextA, nextB]),
      ),
    ([a, b]) => signs[a] === 'a' && signs[b] === 'b',
  );
  if (!chain) throw new Error('the two can not keep apart');
  // Who arrives early stops there.
  const walked = (who: 0 | 1, goal: string) => {
    const cells = chain.map((pair) => pair[who]);
    return cells.slice(0, cells.findIndex((cell) => signs[cell] === goal) + 1);
  };
  return [walked(0, 'a'), walked(1, 'b')];
}

export const placesOf = (maze: Maze, cells: readonly number[]): Point[] =>
  cells.map((cell) => placeOf(maze, cell, pitchOf(maze)));
