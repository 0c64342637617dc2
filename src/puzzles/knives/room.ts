import { drawing, type Node, type Shape, stage } from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** The inner sides of the room. */
export const [LEFT, RIGHT, FLOOR, TOP] = [-327, 327, -493, 423];
const FRAME = 24;
/** The lower side bears the hint. */
const SILL = 40;

/** As high as a tall screen has room for it. */
function roof(): Shape[] {
  const height = stage.extraHeight / 2 - 24;
  if (height < 30) return [];
  const [half, bottom, count] = [RIGHT + FRAME + 8, TOP + FRAME - 14, 8];
  const at = (share: number, up: number) => ({
    x: (2 * share - 1) * half * (1 - 0.3 * up),
    y: bottom + up * height,
  });
  return Array.from({ length: count }, (_, i): Shape => {
    const hem = [0.25, 0.5, 0.75].map((part) => {
      const { x, y } = at((i + part) / count, 0);
      return { x, y: y - (part === 0.5 ? 14 : 10) };
    });
    const sides = [(i + 1) / count, i / count];
    const polygon = [at(sides[1], 0), ...hem, at(sides[0], 0), at(sides[0], 1), at(sides[1], 1)];
    return { polygon, fill: i % 2 ? 0xfff6e4 : 0xffa94d };
  });
}

/** A tent of wood and cloth. */
export function room(): Node {
  const inside = { x: LEFT, y: FLOOR, width: RIGHT - LEFT, height: TOP - FLOOR };
  const frame = {
    x: LEFT - FRAME,
    y: FLOOR - SILL,
    width: inside.width + 2 * FRAME,
    height: inside.height + FRAME + SILL,
  };
  const stripes = Array.from({ length: 4 }, (_, i): Shape => {
    const width = inside.width / 7;
    return { box: { ...inside, x: LEFT + 2 * i * width, width }, fill: 0xb4e0f5 };
  });
  const node = drawing(
    { name: 'room', order: -9 },
    { box: frame, corner: 26, fill: 0x9a5a36 },
    { box: { ...frame, y: frame.y + 7, height: frame.height - 7 }, corner: 26, fill: 0xd08f52 },
    { box: inside, fill: 0xc3e8f8 },
    ...stripes,
    ...roof(),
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
