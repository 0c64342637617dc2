import { background } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab, type Shape } from '../../stage';
import { Level_REM_SmallGoal } from './Level_REM_SmallGoal';
import { banknote } from './Note';

const COUNT = 9;
const PITCH = 76;

function smallGoal(): Node {
  const { bottom, height } = freeRoom();
  const y = bottom + height * 0.36;
  const notes = Array.from({ length: COUNT }, (_, i) => banknote((i - (COUNT - 1) / 2) * PITCH));
  const MoneyNode = new Node('MoneyNode', { y, width: 750, height: 460 }, ...notes);
  const top = y + 134;
  const cloth = (shift: number, fill: number): Shape => ({
    box: { x: -352, y: y - 150 + shift, width: 704, height: 290 },
    corner: 50,
    fill,
  });
  const owner = actor('pig', { y: top, height: Math.min(400, height * 0.32) });
  return new Node(
    'smallGoal',
    {},
    background('wood'),
    owner,
    drawing({}, cloth(-14, 0x23873f), cloth(0, 0x5cc46a)),
    MoneyNode,
  ).add(Level_REM_SmallGoal, { MoneyNode, owner });
}

export const prefabs: Record<string, Prefab> = { Level_SmallGoal: smallGoal };
