import { Node, type Prefab, sprite } from '../../stage';
import { Counter } from './Counter';
import { cutMeat_yzj } from './cutMeat_yzj';
import { lotsOf } from './goods';
import { type Rider, type Row, remarks, rows } from './offers';
import { shop } from './shop';
import { jot_cutPolygonMeat } from './WeighLevel';

const rider = ({ picture, height, hard = 0, ...place }: Rider): Node => {
  const look = picture ? [sprite(picture, { name: 'picture', height })] : [];
  const size = { width: 2 * hard, height: 2 * hard };
  return new Node(hard > 0 ? 'Orang' : 'rider', { ...place, ...size }, ...look).add(cutMeat_yzj);
};

/** A shop in which these things are for sale. */
export function sale(row: Row): { level: Node; counter: Counter; riders: Node } {
  const { unit = '元', who, wish, total, wanted, tolerance } = row;
  const offer = { unit, who, wish, total, wanted, tolerance, remarks: remarks(row) };
  const level = shop(offer, ...lotsOf(row.goods));
  const counter = level.need(Counter);
  const { x, y, scale } = counter.given.goods;
  const riders = new Node('riders', { x, y, scale, order: 1 }, ...(row.riders ?? []).map(rider));
  level.append(riders);
  return { level, counter, riders };
}

const plain = Object.entries(rows).map(([name, row]): [string, Prefab] => [
  name,
  () => {
    const { level, counter, riders } = sale(row);
    return level.add(jot_cutPolygonMeat, { counter, riders });
  },
]);

export const prefabs: Record<string, Prefab> = { ...Object.fromEntries(plain) };
