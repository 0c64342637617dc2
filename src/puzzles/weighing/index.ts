import type { Prefab } from '../../stage';
import { prefabs as caviar } from './caviar';
import { cutMeat_zuanshi } from './cutMeat_zuanshi';
import { prefabs as gold } from './goldTooth';
import { prefabs as hidden } from './hidden';
import { prefabs as jokers } from './jokers';
import { Lesson } from './Lesson';
import { prefabs as lasso } from './lasso';
import { rows } from './offers';
import { sale } from './sale';
import { prefabs as scratch } from './scratch';
import { jot_cutPolygonMeat } from './WeighLevel';

const plain = Object.entries(rows).map(([name, row]): [string, Prefab] => [
  name,
  () => {
    const { level, tools } = sale(row);
    return level.add(jot_cutPolygonMeat, tools);
  },
]);

export const prefabs: Record<string, Prefab> = {
  ...Object.fromEntries(plain),
  ...caviar,
  ...gold,
  ...hidden,
  ...jokers,
  ...lasso,
  ...scratch,
  level_cutMeat_1: () => {
    const { level, tools } = sale(rows.level_cutMeat_1);
    return level.add(jot_cutPolygonMeat, tools).add(Lesson, tools);
  },
  level_cutMeat_9: () => {
    const { level, tools } = sale(rows.level_cutMeat_9);
    tools.counter.given.goods.find('look')?.add(cutMeat_zuanshi);
    return level.add(jot_cutPolygonMeat, tools);
  },
};
