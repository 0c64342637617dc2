import { fitted, fromEach } from '../../kit/board';
import { gazer } from '../../kit/gaze';
import { Guide } from '../../kit/guide';
import { freeRoom } from '../../kit/room';
import { orderAt } from '../../kit/units';
import { Node, type PictureName, type Prefab } from '../../stage';
import { boards, casts } from './boards';
import { hexBoard } from './hexBoard';
import { KAV_GraspChess } from './KAV_GraspChess';
import { rowsLayout } from './layout';
import { flight, hexes, hunting } from './runner';

/** For the row below the board. */
const STOCK = 92;
/** Where nobody counts, so many are seen to wait. */
const FEW = 3;

/** Those who wait, below the board. */
function stockOf(picture: PictureName, count: number, size: number): Node {
  const waiting = Array.from({ length: count }, (_, i) =>
    Object.assign(fitted(picture, size), { x: (i - (count - 1) / 2) * size * 1.04 }),
  );
  return new Node('stock', {}, ...waiting);
}

/** A board above the row of those who wait, in the middle of what the page leaves free. */
function arranged(board: Node, stock: Node): void {
  const { middle } = freeRoom();
  board.y = middle + STOCK / 2;
  stock.y = board.y - board.height / 2 - STOCK / 2;
}

function chaseLevel({ cast, isFirst, ...chase }: (typeof boards)[string]): Node {
  const { grid, most } = chase;
  const { runner: who, blocker, floor, edge } = casts[cast];
  const { pitch, places } = rowsLayout(grid);
  const rim = hexes(grid).edge;
  const look = { radius: pitch / Math.sqrt(3), corner: 'up' } as const;
  const board = hexBoard(places, (cell) => (rim.includes(cell) ? edge : floor), look);
  const put = (node: Node, cell: number) =>
    Object.assign(node, { ...places[cell], order: orderAt(places[cell].y) });
  grid.signs.forEach((sign, cell) => {
    if (sign === '#') board.append(put(fitted(blocker, pitch * 0.9), cell));
  });
  const runner = put(gazer(who, { height: pitch * 1.2 }), grid.signs.indexOf('S'));
  board.append(runner);
  const stock = stockOf(blocker, most ?? FEW, pitch * 0.9);
  arranged(board, stock);
  const { board: cells, start } = hunting(chase);
  // A hand shows what stops him.
  if (isFirst) board.add(Guide, { way: [places[flight(cells, start) ?? 0]] });
  return new Node('surround', {}, board, stock).add(KAV_GraspChess, {
    ...{ chase, board, runner, stock, isScarce: most !== undefined },
  });
}

export const prefabs: Record<string, Prefab> = fromEach(boards, (board) => () => chaseLevel(board));
