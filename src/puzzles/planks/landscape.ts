/*
 * Draws what a river level shows before planks are laid: the ground with its guarded cells and
 * rafts, the things on the cells, and the sheep. The three exported builders read the same River
 * and place by PITCH, so that planks fit between what they draw. Things come back keyed by cell,
 * which lets a caller find the one a sheep runs into.
 */
import { actor } from '../../kit/actors';
import { cellsWith, placeOf } from '../../kit/board';
import { fitted } from '../../kit/fitted';
import { looks, meadow } from '../../kit/meadow';
import { PLAY_MIDDLE } from '../../kit/room';
import { orderAt } from '../../kit/units';
import { drawing, Node, Overlap, type Shape } from '../../stage';
import type { River } from './river';
import { PITCH, startOf } from './steps';
import { ThroughItem } from './ThroughItem';

/** Wolves snap here. */
function danger(river: River, cell: number): Shape {
  const { x, y } = placeOf(river.grid, cell, PITCH);
  const box = { x: x - 38, y: y - 38, width: 76, height: 76 };
  return { box, corner: 20, fill: 0xffb9c0, alpha: 0.75 };
}

/** The river between its banks. */
export function landscape(river: River): Node {
  const { grid, guarded } = river;
  // Stones and wolves stand in the river, so the ground below them is drawn as water. This is a
  // new array: River.walk still needs the O and W in the grid.
  const signs = grid.signs.map((sign) => (sign === 'O' || sign === 'W' ? '~' : sign));
  // A duck would swim where planks are to lie.
  const look = { ...looks.meadow, swimmer: undefined };
  const GameArea = meadow({ grid: { ...grid, signs }, pitch: PITCH }, look);
  GameArea.y = PLAY_MIDDLE + 75;
  // A wolf's side may also be a bank or a stone, where no plank can lie; only water is marked.
  const cells = [...guarded.keys()].filter((cell) => river.isWater(cell));
  const rafts = cellsWith(grid, 'W').map((cell) =>
    Object.assign(fitted('things/raft', 88), placeOf(grid, cell, PITCH)),
  );
  return GameArea.append(drawing({}, ...cells.map((cell) => danger(river, cell))), ...rafts);
}

/**
 * The wolf's figure sits inside a node of its own because thingsOn overwrites x and y of whatever
 * is built here, and the figure's shift would be lost.
 */
const builders = {
  C: () => fitted('things/cabbage', 72),
  O: () => fitted('things/rock', 74),
  W: () => new Node('wolf', {}, actor('hungryWolf', { y: -PITCH * 0.3, height: 118 })),
};

/** What stands on the cells: cabbages, stones and wolves. */
export const thingsOn = ({ grid }: River): Map<number, Node> =>
  new Map(
    Object.entries(builders).flatMap(([sign, build]) =>
      cellsWith(grid, sign).map((cell): [number, Node] => {
        const place = placeOf(grid, cell, PITCH);
        return [cell, Object.assign(build(), place, { order: orderAt(place.y) })];
      }),
    ),
  );

export const sheepOn = (river: River): Node[] =>
  cellsWith(river.grid, 'S').map((cell) => {
    // The same start as in the solver's timing, 24 below the middle of the cell.
    const place = startOf(river, cell);
    const figure = actor('sheep', { height: 104, y: -16 });
    return new Node('sheep', { ...place, order: orderAt(place.y) }, figure)
      .add(Overlap, { shape: { box: { width: 36, height: 30 } } })
      .add(ThroughItem, { river, cell });
  });
