import { readGrid } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { boards, type RiverBoard } from './boards';
import { KAV_ThroughRiver } from './KAV_ThroughRiver';
import { plankPlace } from './planks';
import { type Laid, River, type Stacks } from './river';
import { solve } from './solve';
import { stackPlace } from './tray';

/** From its stack into the river, or back. */
function drag(river: River, stacks: Stacks, plank: Laid, isBack = false): Move {
  const draw = [stackPlace(stacks, plank.type), plankPlace(river, plank)];
  return { draw: isBack ? draw.reverse() : draw, in: 'GameArea' };
}

const go: Move = { press: 'btn_Pour' };

/** Drags planks from their stacks to their cells, and lets the sheep go. */
export function lay({ drawing, stacks }: RiverBoard, planks: readonly Laid[]): Solution {
  const river = new River(readGrid(drawing));
  return [...planks.map((plank) => drag(river, stacks, plank)), go];
}

export const solutions: Record<string, Solution> = fromEach(boards, (board) => {
  const river = new River(readGrid(board.drawing), board.attacks);
  const [planks] = solve(river, board.stacks);
  return lay(board, planks);
});

/** The next plank only: the others' places have been drawn in the river. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(KAV_ThroughRiver);
  if (!game) return undefined;
  const { river, counts } = game.given;
  const { wrong, missing } = game.compare();
  if (wrong) return [drag(river, counts, wrong, true)];
  return [missing ? drag(river, counts, missing) : go];
}
