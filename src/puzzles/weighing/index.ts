import type { Prefab } from '../../stage';
import { cutMeat_zuanshi } from './cutMeat_zuanshi';
import { Lesson } from './Lesson';
import { rows } from './offers';
import { sale } from './sale';
import { specials } from './specials';
import { jot_cutPolygonMeat } from './WeighLevel';

const plain = Object.entries(rows).map(([name, row]): [string, Prefab] => [
  name,
  () => {
    const { level, counter, riders } = sale(row);
    return level.add(jot_cutPolygonMeat, { counter, riders });
  },
]);

export const prefabs: Record<string, Prefab> = {
  ...Object.fromEntries(plain),
  ...specials,
  level_cutMeat_1: () => {
    const { level, counter } = sale(rows.level_cutMeat_1);
    return level.add(jot_cutPolygonMeat, { counter }).add(Lesson, { counter });
  },
  level_cutMeat_9: () => {
    const { level, counter } = sale(rows.level_cutMeat_9);
    counter.given.goods.find('look')?.add(cutMeat_zuanshi);
    return level.add(jot_cutPolygonMeat, { counter });
  },
};
