import { type Grid, placeOf, readGrid } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { boards } from './boards';
import { JOT_lookPlayer } from './JOT_lookPlayer';
import { CELL, homeOf, middleOf } from './places';
import { type Place, readPlan } from './rules';

/** Turns a block in the tray and drags it to its place. */
function lay(index: number, { turns, anchor }: Place, grid: Grid): Solution {
  const home = homeOf(index);
  const taps = Array.from({ length: turns }, () => ({ tap: home, in: 'GameArea' }));
  return [...taps, { draw: [home, middleOf(anchor, grid)], in: 'GameArea' }];
}

export const solutions: Record<string, Solution> = fromEach(boards, ({ map, plan }) => {
  const grid = readGrid(map);
  return readPlan(grid, plan).flatMap((place, index) => lay(index, place, grid));
});

/** The next block only: the others' places have been drawn on the board. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(JOT_lookPlayer);
  const next = game?.nextBlock;
  if (!game || !next) return undefined;
  const { grid } = game;
  const { block, place } = next;
  const { index } = block.given;
  const turns = (place.turns + 3 * block.turns) % 4;
  const away = game
    .inTheWay(block, place)
    .flatMap(
      (cell): Solution => [{ tap: placeOf(grid, cell, CELL), in: 'GameArea' }, { wait: 0.3 }],
    );
  return [...away, ...lay(index, { ...place, turns }, grid)];
}
