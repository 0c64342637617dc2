import { fromEach } from '../../kit/fromEach';
import { pageButtons } from '../../shell/input';
import type { Solution } from '../../shell/solution';
import { readMaze, wayToGoal } from './maze';
import { mazes } from './mazes';

export const solutions: Record<string, Solution> = fromEach(mazes, (maze) =>
  wayToGoal(readMaze(maze)).flatMap((way) => [{ press: pageButtons[way] }, { wait: 0.3 }]),
);
