import { cellsWith } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { readField } from '../../kit/meadow';
import type { Solution } from '../../shell/solution';
import { fenceBoards, walk } from './boards';
import type { Board } from './prefab';
import { strokesOver } from './strokes';

/** Draws the fence that the board's author thought of. */
function fence({ drawing }: Board): Solution {
  const field = readField(drawing);
  const strokes = strokesOver(field, cellsWith(field.grid, '+'));
  return strokes.map((draw) => ({ draw, in: 'GameArea' }));
}

export const solutions: Record<string, Solution> = {
  ...fromEach(fenceBoards, (board) => [...fence(board), { press: 'okButton' }]),
  ...fromEach(walk, fence),
};
