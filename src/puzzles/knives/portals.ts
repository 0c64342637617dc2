import { type Node, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { level_flyknife_door } from './level_flyknife_door';
import type { Spot } from './plates';
import { SILENT } from './tags';

const portal = ([x, y]: Spot): Node =>
  sprite('things/portal', { x, y, height: 112 })
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: 48 }, sensor: true, tag: SILENT });

/** What enters one of them leaves the other. */
export function portals(one: Spot, other: Spot): Node[] {
  const [a, b] = [portal(one), portal(other)];
  return [
    a.add(level_flyknife_door, { otherDoor: b }),
    b.add(level_flyknife_door, { otherDoor: a }),
  ];
}
