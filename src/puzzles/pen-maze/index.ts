import type { Prefab } from '../../stage';
import { onePen } from './garden';
import * as mazes from './mazes';

export const prefabs: Record<string, Prefab> = {
  Level_PIM_Maze: onePen(mazes.house, 'hedge', { who: 'mouse', goal: 'things/cheese' }),
  Level_PIM_Maze2: onePen(mazes.tree, 'hedge', {
    who: 'monkey',
    goal: 'things/banana',
    danger: 'things/snake-red',
  }),
};
