import { wooden } from '../../kit/bodies';
import {
  type Box,
  between,
  direction,
  distance,
  drawing,
  type Node,
  type NodeProps,
  type Shape,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';

export type Spot = readonly [x: number, y: number];

export const pointAt = ([x, y]: Spot) => ({ x, y });

const THICKNESS = 26;

/** Lies from one place to the other, with its shady side down or to the right. */
function lying(from: Spot, to: Spot, height = THICKNESS): NodeProps & Box {
  const [a, b] = [pointAt(from), pointAt(to)];
  const angle = ((direction(a, b) + 269.9) % 180) - 89.9;
  return { ...between(a, b, 0.5), angle, width: distance(a, b), height };
}

const solid = (node: Node, restitution: number): Node =>
  node.add(Body, { type: 'static' }).add(Collider, { restitution, friction: 0 });

/** Knives stick in it. */
export function wood(from: Spot, to: Spot): Node {
  const { width, height, ...place } = lying(from, to);
  const box = { x: -width / 2, y: -height / 2, width, height };
  const node = drawing({ name: 'wood', ...place, width, height, order: 1 }, ...wooden(box));
  return solid(node, 0);
}

/** Polished, with light running over it. */
function shiny(box: Box): Shape[] {
  const { x, y, width, height } = box;
  const gleams = Math.max(1, Math.round(width / 110));
  const face = { x: x + 3, y: y + 7, width: width - 6, height: height - 10 };
  return [
    { box, corner: 9, fill: 0x5f7fc4 },
    { box: { ...box, y: y + 5, height: height - 5 }, corner: 8, fill: 0xeef4ff },
    { box: face, corner: 6, fill: 0xa9c4f2 },
    ...Array.from({ length: 2 * gleams }, (_, i): Shape => {
      const wide = i % 2 === 0;
      const middle = x + (width * (Math.floor(i / 2) + 0.5)) / gleams + (wide ? 0 : 17);
      const half = wide ? 7 : 3;
      const lean = 6;
      const [low, high] = [face.y, face.y + face.height];
      const polygon = [
        { x: middle - half - lean, y: low },
        { x: middle + half - lean, y: low },
        { x: middle + half + lean, y: high },
        { x: middle - half + lean, y: high },
      ];
      return { polygon, fill: 0xffffff, alpha: 0.8 };
    }),
  ];
}

/** Knives bounce off it. */
export function steel(from: Spot, to: Spot): Node {
  const { width, height, ...place } = lying(from, to, 34);
  const box = { x: -width / 2, y: -height / 2, width, height };
  const node = drawing({ name: 'steel', ...place, width, height, order: 2 }, ...shiny(box));
  return solid(node, 1);
}

/** Knives bounce off it faster than they came. */
export function speedBar(from: Spot, to: Spot): Node {
  const { width, height, ...place } = lying(from, to, 34);
  const box = { x: -width / 2, y: -height / 2, width, height };
  const count = Math.max(1, Math.round(width / 44));
  const arrows = Array.from({ length: count }, (_, i): Shape => {
    const x = box.x + (width * (i + 0.5)) / count;
    const line = [
      { x: x - 5, y: -7 },
      { x: x + 5, y: 2 },
      { x: x - 5, y: 11 },
    ];
    return { line, stroke: { color: 0xffffff, width: 6 } };
  });
  const node = drawing(
    { name: 'jiasutiao', ...place, width, height, order: 2 },
    { box, corner: 9, fill: 0xc2371f },
    { box: { ...box, y: box.y + 6, height: height - 6 }, corner: 8, fill: 0xff6a3c },
    ...arrows,
  );
  return solid(node, 1);
}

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
