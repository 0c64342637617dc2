import type { Prefab } from '../../stage';
import { canteen } from './canteen';
import { menus } from './menus';

export const prefabs: Record<string, Prefab> = Object.fromEntries(
  Object.entries(menus).map(([name, menu]) => [name, () => canteen(menu)]),
);
