import type { Prefab } from '../../stage';
import { shelves } from './goods';
import { icebox } from './icebox';
import { shelf } from './shelf';

export const prefabs: Record<string, Prefab> = {
  ...Object.fromEntries(Object.entries(shelves).map(([name, offer]) => [name, () => shelf(offer)])),
  level_icecream_1: icebox,
};
