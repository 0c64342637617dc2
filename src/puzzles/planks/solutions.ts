import { fromEach, placeOf, readGrid } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { boards, type RiverBoard } from './boards';
import { LIFT } from './KAV_ThroughRiver';
import { BoardConfig, BoardType, type Laid, River } from './river';
import { solve } from './solve';
import { PITCH } from './steps';
import { trayPlaces } from './tray';

/** Drags planks from their stacks to their cells, and lets the sheep go. */
export function lay({ drawing, stacks }: RiverBoard, planks: readonly Laid[]): Solution {
  const grid = readGrid(drawing);
  const kinds = Object.keys(stacks);
  const drags = planks.map(({ type, cell }) => {
    const from = trayPlaces(stacks)[kinds.indexOf(BoardType[type])];
    const { x, y } = placeOf(grid, cell, PITCH);
    const to = { x: x + ((BoardConfig[type] - 1) * PITCH) / 2, y: y - LIFT };
    return { draw: [from, to], in: 'GameArea' };
  });
  return [...drags, { press: 'btn_Pour' }];
}

export const solutions: Record<string, Solution> = fromEach(boards, (board) => {
  const river = new River(readGrid(board.drawing), board.attacks);
  const [planks] = solve(river, board.stacks);
  return lay(board, planks);
});
