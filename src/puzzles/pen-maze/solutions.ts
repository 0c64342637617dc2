import { placeOf } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { pitchOf } from './garden';
import type { Maze } from './maze';
import * as mazes from './mazes';
import { waysThrough } from './solve';

const solve = (maze: Maze): Solution =>
  waysThrough(maze).map((way) => ({
    draw: way.map((cell) => placeOf(maze, cell, pitchOf(maze))),
    in: 'mazePanel',
  }));

export const solutions: Record<string, Solution> = {
  Level_PIM_Maze: solve(mazes.house),
  Level_PIM_Maze2: solve(mazes.tree),
};
