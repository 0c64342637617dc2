import { cellsWith } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { readField } from '../../kit/meadow';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { fenceBoards, walk } from './boards';
import type { Board } from './prefab';
import { StakeLevel } from './StakeLevel';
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

/** Stakes that are in the way of the plan are pulled out first. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow<StakeLevel>(StakeLevel);
  const isStray = (cell: number) => game?.given.grid.signs[cell] !== '+';
  return game?.stakes.some(isStray) ? [{ press: 'resetButton' }] : undefined;
}
