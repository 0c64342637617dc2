import { cutMeat_yzj } from '../../kit/cut';
import { Node, sprite } from '../../stage';
import { Counter, Spot } from './Counter';
import { lotsOf } from './goods';
import { type Rider, type Row, remarks } from './offers';
import { shop } from './shop';
import type { Tools } from './WeighLevel';

const rider = ({ picture, height, hard = 0, ...place }: Rider): Node => {
  const look = picture ? [sprite(picture, { name: 'picture', height })] : [];
  const size = { width: 2 * hard, height: 2 * hard };
  const node = new Node(hard > 0 ? 'Orang' : 'rider', { ...place, ...size }, ...look);
  return node.add(cutMeat_yzj).add(Spot);
};

interface Sale {
  level: Node;
  /** What every level with a knife is given. */
  tools: Tools & { police_2: Node };
  /** Adds a layer above the goods, in their space. */
  layer: (name: string, ...things: Node[]) => Node;
  /** The same for what isn't seen yet. */
  hide: (...things: Node[]) => Node;
}

/** A shop in which the goods of a row are for sale. */
export function sale(row: Row): Sale {
  const { goods, riders = [], ...offer } = row;
  const level = shop({ unit: '元', ...offer, remarks: remarks(row) }, ...lotsOf(goods));
  const counter = level.need(Counter);
  const { x, y, scale } = counter.given.goods;
  // It is fetched with the level.
  if (row.wears) level.append(sprite(row.wears, { active: false }));
  const layer = (name: string, ...things: Node[]): Node => {
    const node = new Node(name, { x, y, scale, order: 1 }, ...things);
    level.append(node);
    return node;
  };
  // Its tip follows the finger.
  const tip = { anchorX: 0.97, anchorY: 0.03 };
  const knife = sprite('things/knife', { ...tip, height: 150, order: 999, active: false });
  level.append(knife);
  return {
    level,
    tools: { counter, riders: layer('riders', ...riders.map(rider)), police_2: knife },
    layer,
    hide: (...things) => Object.assign(layer('hidden', ...things), { active: false }),
  };
}
