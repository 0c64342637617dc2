import { beckon } from '../../framework/parts';
import { face } from '../../kit/face';
import { drawing, Node, sprite, stage, turned } from '../../stage';
import { Level_PIM_4 } from './Level_PIM_4';

/** Where it looks, its face is nearer to the rim: up when it is not turned. */
const LOOK = 20;

function flower(x: number, y: number): Node {
  const petals = Array.from({ length: 15 }, (_, i) => turned({ x: 0, y: 84 }, i * 24));
  const ring = (color: number, width: number, drop: number) =>
    petals.map((tip) => ({
      line: [
        { x: tip.x * 0.5, y: tip.y * 0.5 - drop },
        { x: tip.x, y: tip.y - drop },
      ],
      stroke: { color, width },
    }));
  const head = drawing(
    { name: 'head' },
    ...ring(0xff9f2e, 36, 5),
    ...ring(0xffd04a, 30, 0),
    { circle: { x: 0, y: LOOK - 4 }, radius: 57, fill: 0x7a4a2c },
    { circle: { x: 0, y: LOOK }, radius: 52, fill: 0xb06f44 },
  ).append(face({ size: 46, y: LOOK + 16 }));
  const stalk = drawing(
    {},
    {
      line: [
        { x: 0, y: 0 },
        { x: 0, y: -230 },
      ],
      stroke: { color: 0x4fa848, width: 22 },
    },
    ...[-1, 1].map((side) => ({
      line: [
        { x: side * 8, y: -160 },
        { x: side * 54, y: -126 },
      ],
      stroke: { color: 0x6cc453, width: 34 },
    })),
  );
  return new Node('flower', { x, y, width: 190, height: 240, scale: 1.15 }, stalk, head);
}

export function sunflowers(): Node {
  const high = 0.12 * stage.extraHeight;
  // Only a drag to the right counts, so it begins at the left edge.
  const sunNode = beckon(
    sprite('things/sun', { name: 'sun', x: -255, y: 300 + high, height: 206 }).append(
      face({ size: 72, look: 'happy' }),
    ),
  );
  const follower = new Node(
    'follower',
    {},
    ...[
      [-250, -130],
      [60, -40],
      [250, -190],
      [-60, -270],
    ].map(([x, y]) => flower(x, y)),
  );
  const meadow = drawing(
    {},
    { circle: { x: -200, y: -1500 }, radius: 1330, fill: 0xaee673 },
    { circle: { x: 260, y: -1700 }, radius: 1400, fill: 0x9fdc6c },
  );
  return new Node('level', {}, meadow, sunNode, follower).add(Level_PIM_4, { sunNode, follower });
}
