import { colours } from '../../framework/parts';
import {
  board,
  cellsWith,
  cloudOver,
  onBoard,
  pitchOf,
  placeOf,
  type Thing,
} from '../../kit/board';
import { moveOver } from '../../kit/board/solve';
import { fitted } from '../../kit/fitted';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { Haste, hurryAtFoot } from '../../kit/hurry';
import type { Ink } from '../../kit/line';
import { PLAY_MIDDLE } from '../../kit/room';
import { drawing, Node, type PictureName, type Prefab, type Shape, text } from '../../stage';
import { boards } from './boards';
import { Level_JOT_AppleDrawLineNew } from './Level_JOT_AppleDrawLineNew';
import { tailOf } from './rules';
import { snake } from './Snake';

const yellow: Ink = [0xffb312, 0xffe58a];
const green: Ink = [0x35b24a, 0xa5e85a];

/** Tells the two kinds apart without their colours: a ring for yellow, a bar for green. */
const mark = (ink: Ink, size: number): Shape =>
  ink === yellow
    ? {
        circle: { x: 0, y: 0 },
        radius: size * 0.14,
        stroke: { color: 0xffffff, width: size * 0.1 },
      }
    : {
        line: [
          { x: -size * 0.16, y: 0 },
          { x: size * 0.16, y: 0 },
        ],
        stroke: { color: 0xffffff, width: size * 0.12 },
      };

const flag =
  (ink: Ink): Thing =>
  (size) => {
    const at = (x: number, y: number) => ({ x: x * size, y: y * size });
    const cloth = [at(-0.22, 0.5), at(0.5, 0.2), at(-0.22, -0.1)];
    return new Node(
      'flag',
      {},
      drawing(
        {},
        { line: [at(-0.26, -0.5), at(-0.26, 0.5)], stroke: { color: 0xa5633a, width: 9 } },
        { polygon: cloth, fill: ink[0], stroke: { color: 0xffffff, width: 5 } },
      ),
      drawing({ x: 0.02 * size, y: 0.2 * size }, mark(ink, size * 0.7)),
    );
  };

const apple =
  (picture: PictureName, ink: Ink): Thing =>
  (size) =>
    new Node(
      'apple',
      {},
      fitted(picture, size * 0.74),
      drawing({ y: -size * 0.06 }, mark(ink, size * 0.74)),
    );

const redApple: Thing = (size) => fitted('things/apple', size * 0.74);

const look = {
  '.': redApple,
  h: redApple,
  y: apple('things/apple-yellow', yellow),
  g: apple('things/apple-green', green),
  Yf: flag(yellow),
  Gf: flag(green),
};

const level =
  ({ grid, hint = '', guide }: (typeof boards)[string]): Prefab =>
  () => {
    const root = board(grid, { things: look });
    const pitch = pitchOf(grid);
    const lying = (sign: string, ink: Ink) => {
      const head = grid.signs.indexOf(sign);
      const tail = placeOf(grid, tailOf(grid, head), pitch);
      const plate = { circle: { x: 0, y: 0 }, radius: 21, fill: ink[0] };
      const token = drawing(tail, plate, mark(ink, 80));
      return snake(tail, placeOf(grid, head, pitch), ink).append(token);
    };
    const pair = { yellow: lying('Y', yellow), green: lying('G', green) };
    const sign = hurryAtFoot(-root.height / 2 - 20);
    root.append(pair.yellow, pair.green, sign).add(Haste, { sign });
    if (guide) root.add(Guide, { way: moveOver(grid, guide).draw });
    const tipLabel = text(hint, {
      name: 'tipLabel',
      y: PLAY_MIDDLE + root.height / 2 + 60,
      size: 40,
      color: 0xffffff,
      outline: { color: colours.violet, width: 10 },
    });
    const hideNode = cloudOver(grid, cellsWith(grid, 'h'));
    return onBoard(Level_JOT_AppleDrawLineNew, root, { ...pair, hideNode, tipLabel });
  };

export const prefabs = fromEach(boards, level);
