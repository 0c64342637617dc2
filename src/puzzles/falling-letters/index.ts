import { background, colours } from '../../framework/parts';
import { task } from '../../shell/levels';
import { between, Node, type Prefab, text } from '../../stage';
import { type Board, boards, obstacles } from './boards';
import { charactersMode, GROUND, WISH } from './charactersMode';
import { target } from './checkPoint';
import { frame } from './inputFrame';
import { keyboard, toggleButton } from './keyboard';
import { level_magicChar } from './level_magicChar';

/** What letters fall on, and above them what they must touch. */
function ground(board: Board): Node {
  const targets = board.targets.map(([x, y]) => target({ x, y }));
  const [one, other] = targets;
  const rule = text('要同时碰到所有星星', { size: 32, color: colours.violet });
  rule.position = { x: between(one, other, 0.5).x, y: Math.min(one.y, other.y) };
  const gather = new Node('checkGather', { order: 10 }, ...targets);
  return new Node(GROUND, { order: 10, active: false }, rule, ...obstacles(board), gather);
}

/** Levels that share a prefab have each their own ground. */
function level(...shared: [Board, ...Board[]]): Node {
  const [{ frame: place, cells, size, levelid, id }] = shared;
  return new Node('level', {}, task(WISH), frame(cells, size, ...place), ...shared.map(ground)).add(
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

export const prefabs: Record<string, Prefab> = {
  level_character_1: () => level(boards.level_character_1, boards['level_character_1:2']),
  level_character_2: () => level(boards.level_character_2),
};
