import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { gardens } from './gardens';
import { placesOf, waysApart, wayThrough } from './solve';

export const solutions = fromEach(gardens, ({ maze, wishes }): Solution => {
  const ways = wishes.length > 1 ? waysApart(maze) : [wayThrough(maze, 'A', 'a')];
  return ways.map((way) => ({ draw: placesOf(maze, way), in: 'mazePanel' }));
});
