import { drawing, type Node, type Shape } from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** The inner sides of the room. */
export const [LEFT, RIGHT, FLOOR, TOP] = [-327, 327, -493, 423];
const FRAME = 24;

/** A tent of wood and cloth. */
export function room(): Node {
  const inside = { x: LEFT, y: FLOOR, width: RIGHT - LEFT, height: TOP - FLOOR };
  const around = (gap: number) => ({
    x: inside.x - gap,
    y: inside.y - gap,
    width: inside.width + 2 * gap,
    height: inside.height + 2 * gap,
  });
  const stripes = Array.from({ length: 4 }, (_, i): Shape => {
    const width = inside.width / 7;
    return { box: { ...inside, x: LEFT + 2 * i * width, width }, fill: 0xb4e0f5 };
  });
  const node = drawing(
    { name: 'room', order: -9 },
    { box: around(FRAME), corner: 26, fill: 0x9a5a36 },
    { box: { ...around(FRAME), y: FLOOR - FRAME + 7 }, corner: 26, fill: 0xd08f52 },
    { box: inside, fill: 0xc3e8f8 },
    ...stripes,
  ).add(Body, { type: 'static' });
  const [width, height] = [inside.width + 200, inside.height + 200];
  const sides = [
    { box: { width: 100, height }, at: { x: LEFT - 50, y: -35 } },
    { box: { width: 100, height }, at: { x: RIGHT + 50, y: -35 } },
    { box: { width, height: 100 }, at: { x: 0, y: FLOOR - 50 } },
    { box: { width, height: 100 }, at: { x: 0, y: TOP + 50 } },
  ];
  for (const shape of sides) node.add(Collider, { shape });
  return node;
}
