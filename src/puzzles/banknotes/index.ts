import { background } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab } from '../../stage';
import { DIM, Level_REM_SmallGoal } from './Level_REM_SmallGoal';
import { banknote } from './Note';

const COUNT = 9;
const PITCH = 76;
/** The row's height above the lower edge, as a share of the table's. */
const ROW = 0.42;

/** The row's places from its middle. */
export const places = Array.from({ length: COUNT }, (_, i) => (i - (COUNT - 1) / 2) * PITCH);

/** These lie beside the row at first, and their places in it are free. */
export const loose = [
  { x: -205, y: -265, angle: 17 },
  { x: 20, y: -272, angle: -9 },
  { x: 215, y: -262, angle: 24 },
];

function smallGoal(): Node {
  const { bottom, height } = freeRoom();
  const row = places.slice(0, COUNT - loose.length).map((x) => ({ x, y: 0, angle: 0 }));
  const slots = places.map((x) => slot(x));
  const cloth = [block(0, -19, 704, 290, 0x23873f, 50), block(0, -5, 704, 290, 0x5cc46a, 50)];
  // Notes lie on top of one another by their x, which may be negative.
  const mat = drawing({ order: -1000 }, ...cloth).append(...slots);
  const y = bottom + height * ROW;
  const MoneyNode = new Node(
    'MoneyNode',
    { y, width: 750, height, anchorY: ROW },
    mat,
    ...[...row, ...loose].map(banknote),
  );
  const top = y + 134;
  const owner = actor('pig', { y: top, height: Math.min(400, height * 0.32) });
  return new Node('smallGoal', {}, background('wood'), owner, MoneyNode).add(Level_REM_SmallGoal, {
    MoneyNode,
    slots,
    owner,
  });
}

/** A place of the row. */
const slot = (x: number): Node =>
  drawing(
    { name: 'slot', x, opacity: DIM },
    { ...block(0, 0, 62, 150, 0x2f9a46, 18), stroke: { color: 0xd8f7c0, width: 4 } },
  );

export const prefabs: Record<string, Prefab> = { Level_SmallGoal: smallGoal };
