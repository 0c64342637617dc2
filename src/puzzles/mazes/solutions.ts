import { fromEach } from '../../kit/fromEach';
import type { Move, Solution } from '../../shell/solution';
import { gardens } from './gardens';
import type { Maze } from './maze';
import { placesOf, waysApart, wayThrough } from './solve';

/** Until whatever has a line of its own is out of the way. */
const AWAY: Move = { wait: 2.5 };

const along = (maze: Maze, way: number[]): Move => ({ draw: placesOf(maze, way), in: 'mazePanel' });

/** The shortest line from one sign to another. */
export const lineIn = (maze: Maze, from: string, to: string): Move =>
  along(maze, wayThrough(maze, from, to));

/** First the danger gets a line, then the walker his. */
export const clearing = (maze: Maze, from: string, to: string): Solution => [
  lineIn(maze, from, to),
  AWAY,
  lineIn(maze, 'A', 'a'),
];

export const solutions = fromEach(gardens, ({ maze, wishes, danger, light }): Solution => {
  if (wishes.length > 1) return waysApart(maze).map((way) => along(maze, way));
  if (light) return clearing(maze, 'i', '!');
  return danger ? clearing(maze, '!', 'i') : [lineIn(maze, 'A', 'a')];
});
