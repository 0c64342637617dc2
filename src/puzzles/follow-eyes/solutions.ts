import type { Grid } from '../../kit/board';
import { moveOver } from '../../kit/board/solve';
import type { Solution } from '../../shell/solution';
import { cat, heart, letter, shell } from './boards';
import { wayOfEyes } from './eyes';

const look = (grid: Grid): Solution => [moveOver(grid, wayOfEyes(grid))];

export const solutions: Record<string, Solution> = {
  Level_JOT_DogOneDraw: look(letter),
  Level_JOT_DogOneDraw2: look(shell),
  Level_JOT_DogOneDraw3: look(heart),
  Level_JOT_DogOneDraw4: look(cat),
};
