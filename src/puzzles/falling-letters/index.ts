import { background, colours } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { task } from '../../shell/levels';
import { between, Node, type Prefab, text } from '../../stage';
import { type Board, boards, type Ground, obstacles } from './boards';
import { charactersMode, GROUND, WISH } from './charactersMode';
import { target } from './checkPoint';
import { frame } from './inputFrame';
import { keyboard, toggleButton } from './keyboard';
import { level_magicChar } from './level_magicChar';

function ground(plan: Ground): Node {
  const targets = plan.targets.map(([x, y]) => target({ x, y }));
  const [one, other] = targets;
  const rule = text('要同时碰到所有星星', { size: 32, color: colours.violet });
  rule.position = { x: between(one, other, 0.5).x, y: Math.min(one.y, other.y) };
  const gather = new Node('checkGather', { order: 10 }, ...targets);
  return new Node(GROUND, { order: 10, active: false }, rule, ...obstacles(plan), gather);
}

function level({ frame: place, cells, size, grounds, levelid, id }: Board): Node {
  const input = frame(cells, size, ...place);
  return new Node('level', {}, task(WISH), input, ...grounds.map(ground)).add(level_magicChar, {
    levelid,
    id,
    gravaty: 1,
  });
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
