import type { Prefab } from '../../stage';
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

export const prefabs: Record<string, Prefab> = { ...Object.fromEntries(plain), ...specials };
