import { cellsWith, fromEach, readGrid } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { fenceBoards, walk } from './boards';
import { type Board, pitchOn } from './prefab';
import { strokesOver } from './strokes';

/** Draws the fence that the board's author thought of. */
function fence({ drawing }: Board): Solution {
  const grid = readGrid(drawing);
  const strokes = strokesOver(grid, cellsWith(grid, '+'), pitchOn(grid));
  return strokes.map((draw) => ({ draw, in: 'GameArea' }));
}

export const solutions: Record<string, Solution> = {
  ...fromEach(fenceBoards, (board) => [...fence(board), { press: 'okButton' }]),
  ...fromEach(walk, fence),
};
