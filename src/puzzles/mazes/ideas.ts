/*
 * Builds named alternative plays for two mazes with a danger: one line straight from A to a, or
 * first a clearing line.
 */
import type { Ideas } from '../../shell/solution';
import { gate, tree } from './mazes';
import { clearing, lineIn } from './solutions';

export const ideas: Ideas = {
  Level_PIM_Maze2: {
    'past the snake': [lineIn(tree, 'A', 'a')],
    'the snake out of the way, upwards': clearing(tree, '!', 'j'),
  },
  Level_PIM_Maze3: {
    'past the mine': [lineIn(gate, 'A', 'a')],
    'the mine led to the light': clearing(gate, '!', 'i'),
  },
};
