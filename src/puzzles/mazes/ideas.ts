import type { Ideas } from '../../shell/solution';
import type { Point } from '../../stage';
import { gardens } from './gardens';
import { harmless } from './maze';
import { whenAside } from './solutions';
import { placesOf, wayThrough } from './solve';

/** As somebody draws who thinks of no danger. */
const heedless = (prefab: string): Point[] => {
  const { maze } = gardens[prefab];
  return placesOf(maze, wayThrough(harmless(maze), 'A', 'a'));
};

export const ideas: Ideas = {
  Level_PIM_Maze2: { 'past the snake': [{ draw: heedless('Level_PIM_Maze2'), in: 'mazePanel' }] },
  Level_PIM_Maze3: {
    'at once': [{ draw: heedless('Level_PIM_Maze3'), in: 'mazePanel' }],
    'when the mine is far away': [whenAside(heedless('Level_PIM_Maze3'), 0)],
  },
};
