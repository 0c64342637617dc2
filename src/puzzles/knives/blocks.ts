import { drawing, type Node, type Shape, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { level_flyknife_door } from './level_flyknife_door';
import { pointAt, type Spot } from './walls';

const SIZE = 74;

function block(name: string, [x, y]: Spot, angle: number, fill: number, lip: number): Node {
  const box = { x: -SIZE / 2, y: -SIZE / 2, width: SIZE, height: SIZE };
  const shapes: Shape[] = [
    { box, corner: 14, fill: lip },
    { box: { ...box, y: box.y + 8, height: SIZE - 8 }, corner: 13, fill },
    {
      box: { x: -22, y: SIZE / 2 - 14, width: 44, height: 6 },
      corner: 3,
      fill: 0xffffff,
      alpha: 0.8,
    },
  ];
  return drawing({ name, x, y, angle, width: SIZE, height: SIZE, order: 2 }, ...shapes)
    .add(Body, { type: 'static' })
    .add(Collider, { restitution: 1, friction: 0 });
}

/** Goes when it is hit. */
export const glass = (...at: Spot): Node => block('xiaoshi', at, 0, 0x8fdcf5, 0x3f9ad0);

/** Makes two knives of one. */
export const splitter = (...at: Spot): Node => block('fenlie', at, 45, 0xffd04a, 0xd8862a);

/** Falls to pieces. */
export function crumble(hit: Node): void {
  hit.destroy();
}

const portal = (at: Spot): Node => {
  const node = sprite('things/portal', { ...pointAt(at), height: 112 });
  return node.add(Body, { type: 'static' }).add(Collider, { shape: { circle: 38 }, sensor: true });
};

/** What enters one of them leaves the other. */
export function portals(one: Spot, other: Spot): Node[] {
  const [a, b] = [portal(one), portal(other)];
  return [
    a.add(level_flyknife_door, { otherDoor: b }),
    b.add(level_flyknife_door, { otherDoor: a }),
  ];
}
