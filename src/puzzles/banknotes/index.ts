import { background } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab } from '../../stage';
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
  const owner = actor('pig', { y: top, height: Math.min(400, height * 0.32) });
  return new Node(
    'smallGoal',
    {},
    background('wood'),
    owner,
    drawing({}, block(0, y - 19, 704, 290, 0x23873f, 50), block(0, y - 5, 704, 290, 0x5cc46a, 50)),
    MoneyNode,
  ).add(Level_REM_SmallGoal, { MoneyNode, owner });
}

export const prefabs: Record<string, Prefab> = { Level_SmallGoal: smallGoal };
