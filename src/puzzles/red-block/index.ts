import { Guide } from '../../kit/guide';
import { PLAY_MIDDLE } from '../../kit/room';
import { Node, type Point, type Prefab } from '../../stage';
import { block } from './Block';
import { readBeams } from './beams';
import { boards, ROUND_THE_BACK } from './boards';
import { KAV_RedBlock } from './KAV_RedBlock';
import { BOARD, middleIn, tray } from './looks';

/** With its frame the board is as wide as puzzles may be. */
const SCALE = 0.945;

/** What a hand shows to newcomers. */
const hints: Partial<Record<string, Point[]>> = {
  Level_KAV_RedBlock1: [middleIn(4, 3), middleIn(4, 4)],
  'normalMode/Level_KAV_RedBlock': [middleIn(2, 3), middleIn(2, 1)],
};

function redBlock(name: string): Node {
  const isCanFlip = name === ROUND_THE_BACK;
  const corner = (-SCALE * BOARD) / 2;
  const size = { width: BOARD, height: BOARD, anchorX: 0, anchorY: 0 };
  const place = { x: corner, y: PLAY_MIDDLE + corner, scale: SCALE, ...size };
  const blocks = readBeams(boards[name]).map(block);
  const board = new Node('coordinate', place, tray(isCanFlip), ...blocks);
  const way = hints[name];
  if (way) board.add(Guide, { way });
  return new Node('KAV_RedBlock', {}, board).add(KAV_RedBlock, { board, isCanFlip });
}

export const prefabs: Record<string, Prefab> = Object.fromEntries(
  Object.keys(boards).map((name) => [name, () => redBlock(name)]),
);
