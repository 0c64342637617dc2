import type { Prefab } from '../../stage';
import { prefabs as herds } from './herds';
import { prefabs as shoals } from './shoals';
import { prefabs as treasures } from './treasures';

export const prefabs: Record<string, Prefab> = { ...treasures, ...shoals, ...herds };
