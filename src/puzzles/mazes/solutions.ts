import type { Solution } from '../../shell/solution';
import type { Maze } from './maze';
import * as mazes from './mazes';
import { placesOf, waysApart, wayThrough } from './solve';

const walks = (maze: Maze, ...ways: number[][]): Solution =>
  ways.map((way) => ({ draw: placesOf(maze, way), in: 'mazePanel' }));

const alone = (maze: Maze): Solution => walks(maze, wayThrough(maze, 'A', 'a'));
const together = (maze: Maze): Solution => walks(maze, ...waysApart(maze));

export const solutions: Record<string, Solution> = {
  Level_PIM_Maze: alone(mazes.house),
  Level_PIM_Maze2: alone(mazes.tree),
  Level_PIM_Maze3: alone(mazes.gate),
  Level_PIM_Maze4: alone(mazes.rabbit),
  Level_PIM_Maze5: alone(mazes.castle),
  Level_PIM_Maze6: together(mazes.kennel),
  Level_PIM_Maze7: together(mazes.mouse),
  Level_PIM_Maze8: together(mazes.vase),
  Level_PIM_Maze9: together(mazes.mask),
  Level_PIM_Maze10: together(mazes.lantern),
  Level_PIM_Maze11: together(mazes.towers),
  Level_PIM_Maze12: together(mazes.cat),
};
