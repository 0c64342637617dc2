import { colours, crossMark } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { freeRoom } from '../../kit/room';
import {
  Blocker,
  Button,
  click,
  drawing,
  Node,
  type Prefab,
  type Shape,
  sprite,
  stage,
} from '../../stage';
import { BLACK, FREE, SIZE, start } from './game';
import { Level_DU_8 } from './Level_DU_8';

const CELL = 85;
const BOARD = CELL * SIZE;

const looks = {
  black: [0x1f1433, 0x46346e, 0x8b76bd],
  white: [0xb6a3d6, 0xfffdf6, 0xffffff],
} as const;

function stone(name: keyof typeof looks): Node {
  const [lip, body, light] = looks[name];
  const disc = (y: number, radius: number, fill: number): Shape => ({
    circle: { x: 0, y },
    radius,
    fill,
  });
  const size = { width: 92, height: 92 };
  return drawing({ name, ...size }, disc(-5, 35, lip), disc(0, 35, body), {
    circle: { x: -12, y: 13 },
    radius: 9,
    fill: light,
    alpha: 0.9,
  });
}

/** Lines cross in the middles of the cells, as on a real board. */
function wood(): Node {
  const half = BOARD / 2;
  const lines = Array.from({ length: SIZE }, (_, i) => (i + 0.5) * CELL - half).flatMap((at) => [
    [
      { x: at, y: -half + CELL / 2 },
      { x: at, y: half - CELL / 2 },
    ],
    [
      { x: -half + CELL / 2, y: at },
      { x: half - CELL / 2, y: at },
    ],
  ]);
  const plate = (y: number, fill: number, inset: number): Shape => ({
    box: {
      x: -half + inset,
      y: y - half + inset,
      width: BOARD - 2 * inset,
      height: BOARD - 2 * inset,
    },
    corner: 34,
    fill,
  });
  return drawing(
    {},
    plate(-14, 0xa3623f, -6),
    plate(0, 0xe6a765, -6),
    plate(0, 0xf7c98a, 10),
    ...lines.map((line) => ({ line, stroke: { color: 0xc07f45, width: 4 } })),
  );
}

function board(): Node {
  const half = BOARD / 2;
  const rows = start.map((row, i) => {
    const cells = row.map((sign, column) => {
      const place = { x: (column + 0.5) * CELL - half, width: CELL, height: CELL };
      const cell = new Node(`${i}-${column}`, place).add(Button, {
        click: click(Level_DU_8, 'OnBtnChessboard', `${i}-${column}`),
      });
      if (sign !== FREE) cell.append(stone(sign === BLACK ? 'black' : 'white'));
      return cell;
    });
    return new Node('row', { y: half - (i + 0.5) * CELL }, ...cells);
  });
  return new Node('chessboard', {}, ...rows);
}

const star = (): Node => sprite('things/star', { height: 46, active: false });

function fiveInARow(): Node {
  const { top, bottom } = freeRoom();
  const y = bottom + BOARD / 2 + 16;
  const rest = top - y - BOARD / 2;
  const master = Object.assign(
    actor('oldMan', { x: -190, y: y + BOARD / 2 - 14, height: Math.min(330, rest) }),
    { name: 'master' },
  );
  const chessboardNode = Object.assign(board(), { y });
  const black = Object.assign(stone('black'), { x: 296, scale: 0.86 });
  const white = Object.assign(stone('white'), { active: false });
  const fork = Object.assign(crossMark(), { active: false, y });
  const { width, height } = stage;
  const banBlock = new Node('banBlock', { width, height, active: false }).add(Blocker);
  const light = drawing(
    { name: 'light', active: false },
    { circle: { x: 0, y: 0 }, radius: 40, fill: 0xfff6c9, alpha: 0.8 },
    { circle: { x: 0, y: 0 }, radius: 40, stroke: { color: colours.orange, width: 7 } },
  );
  const point = [star(), star()] as const;
  return new Node(
    'level',
    {},
    master,
    Object.assign(wood(), { y }),
    light,
    chessboardNode,
    black,
    white,
    ...point,
    fork,
    banBlock,
  ).add(Level_DU_8, { chessboardNode, black, white, point, fork, banBlock, light, master });
}

export const prefabs: Record<string, Prefab> = { Level_DU_8: fiveInARow };
