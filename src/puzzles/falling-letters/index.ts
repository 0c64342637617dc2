import { background } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { task } from '../../shell/levels';
import { Node, type Prefab } from '../../stage';
import { type Board, boards, obstacles } from './boards';
import { charactersMode, WISH } from './charactersMode';
import { target } from './checkPoint';
import { frame } from './inputFrame';
import { keyboard, toggleButton } from './keyboard';
import { level_magicChar } from './level_magicChar';

function level(board: Board): Node {
  const { frame: place, cells, size, targets, levelid, id } = board;
  const gather = new Node(
    'checkGather',
    { order: 10 },
    ...targets.map(([x, y]) => target({ x, y })),
  );
  const wish = task(WISH);
  return new Node('level', {}, wish, frame(cells, size, ...place), ...obstacles(board), gather).add(
    level_magicChar,
    { levelid, id, WordSize: size, gravaty: 1 },
  );
}

const scene: Prefab = () => {
  const physicStage = new Node('GamePlayLayer');
  const keys = keyboard();
  const toggle = toggleButton();
  return new Node('Canvas', {}, background('paper'), physicStage, keys.KeyBoardLayer, toggle).add(
    charactersMode,
    { physicStage, toggle, ...keys },
  );
};

export const scenes: Record<string, Prefab> = { magciCharMode: scene };

export const prefabs: Record<string, Prefab> = fromEach(boards, (board) => () => level(board));
