import { background, colours } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { task } from '../../shell/levels';
import { between, Node, type Prefab, text } from '../../stage';
import { type Board, boards, obstacles } from './boards';
import { charactersMode, WISH } from './charactersMode';
import { target } from './checkPoint';
import { frame } from './inputFrame';
import { keyboard, toggleButton } from './keyboard';
import { level_magicChar } from './level_magicChar';

function level(board: Board): Node {
  const { frame: place, cells, size, levelid, id } = board;
  const targets = board.targets.map(([x, y]) => target({ x, y }));
  const gather = new Node('checkGather', { order: 10 }, ...targets);
  const [one, other] = targets;
  const rule = text('要同时碰到所有星星', { size: 32, color: colours.violet });
  rule.position = between(one, other, 0.5);
  const wish = task(WISH);
  return new Node(
    'level',
    {},
    wish,
    rule,
    frame(cells, size, ...place),
    ...obstacles(board),
    gather,
  ).add(level_magicChar, { levelid, id, WordSize: size, gravaty: 1 });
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
