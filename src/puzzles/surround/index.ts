import { cellsWith, cellWith } from '../../kit/board';
import { fitted } from '../../kit/fitted';
import { fromEach } from '../../kit/fromEach';
import { gazer } from '../../kit/gaze';
import { Guide } from '../../kit/guide';
import { freeRoom } from '../../kit/room';
import { orderAt } from '../../kit/units';
import { Node, type Prefab } from '../../stage';
import { boards, casts } from './boards';
import { folds } from './folds';
import { gate, railOf } from './Gate';
import { hexBoard } from './hexBoard';
import { KAV_GraspChess } from './KAV_GraspChess';
import { KAV_NewGraspChess } from './KAV_NewGraspChess';
import { type Fold, sheltering, stroll } from './lamb';
import { CELL, columnsLayout, rowsLayout } from './layout';
import { flight, hexes, hunting } from './runner';
import { stockOf } from './Stock';

/** For the row below the board. */
const STOCK = 92;
/** The hexagon of the lamb's cells is shown as large as the page allows. */
const FOLD_SCALE = 1.11;

/** A board above the row of those who wait, in the middle of what the page leaves free. */
function arranged(board: Node, stock: Node): void {
  const { middle } = freeRoom();
  board.y = middle + STOCK / 2;
  stock.y = board.y - (board.height * board.scale) / 2 - STOCK / 2;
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
  const blockers = cellsWith(grid, '#').map((cell) => put(fitted(blocker, pitch * 0.9), cell));
  const runner = put(gazer(who, { height: pitch * 1.2 }), cellWith(grid, 'S'));
  board.append(...blockers, runner);
  const stock = stockOf(blocker, pitch * 0.9, most);
  arranged(board, stock);
  const { board: cells, start } = hunting(chase);
  // A hand shows what stops him.
  if (isFirst) board.add(Guide, { way: [places[flight(cells, start) ?? 0]] });
  return new Node('surround', {}, board, stock).add(KAV_GraspChess, {
    chase,
    board,
    runner,
    blockers,
    stock,
    isScarce: most !== undefined,
  });
}

function foldLevel(fold: Fold, isFirst: boolean): Node {
  const { grid, gates } = fold;
  const places = columnsLayout(grid);
  const doors = gates.map(({ home }) => home);
  const look = { radius: CELL / Math.sqrt(3), corner: 'aside' } as const;
  const board = hexBoard(places, (cell) => (doors.includes(cell) ? 'gold' : 'grass'), look);
  board.scale = FOLD_SCALE;
  const placeOf = (cell: number) => places[cell] ?? { x: 0, y: 0 };
  const put = (node: Node, cell: number) =>
    Object.assign(node, { ...placeOf(cell), order: orderAt(placeOf(cell).y) });
  const gateNodes = gates.map(({ home }, i) => put(gate(`gate ${i + 1}`, CELL * 0.92), home));
  const runner = put(gazer('sheep', { height: CELL * 1.1 }), cellWith(grid, 'L'));
  const rail = gates.flatMap(({ home, away = -1 }) => (away < 0 ? [] : [home, away]));
  if (rail.length > 0) board.append(railOf(rail.map(placeOf)));
  board.append(...gateNodes, runner);
  // A hand shows what stops her, and later that a gate can be pushed.
  const lesson = isFirst ? [stroll(fold, sheltering(fold).start)[0]] : rail;
  if (lesson.length > 0) board.add(Guide, { way: lesson.map(placeOf) });
  const stock = stockOf('things/fence', CELL);
  arranged(board, stock);
  return new Node('surround', {}, board, stock).add(KAV_NewGraspChess, {
    fold,
    board,
    runner,
    blockers: [],
    stock,
    gates: gateNodes,
  });
}

export const prefabs: Record<string, Prefab> = {
  ...fromEach(boards, (board) => () => chaseLevel(board)),
  ...fromEach(folds, (fold) => () => foldLevel(fold, fold === folds.Level_KAV_NewGraspChess)),
};
