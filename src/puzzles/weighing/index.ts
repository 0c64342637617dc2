import { Node, type Prefab, sprite } from '../../stage';
import { Counter } from './Counter';
import { cutMeat_yzj } from './cutMeat_yzj';
import { lotsOf } from './goods';
import { type Rider, type Row, remarks, rows } from './offers';
import { shop } from './shop';
import { jot_cutPolygonMeat } from './WeighLevel';

const rider = ({ picture, size, hard, ...place }: Rider): Node => {
  const node = picture
    ? sprite(picture, { height: size })
    : new Node('', { width: size, height: size });
  return Object.assign(node, place, { name: hard ? 'Orang' : 'rider' }).add(cutMeat_yzj);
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
