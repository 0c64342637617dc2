/*
 * Maps each trip to a function that builds its level only when called, in one record.
 */
import { fromEach } from '../../kit/fromEach';
import type { Prefab } from '../../stage';
import { tripLevel } from './prefab';
import { trips } from './trips';

export const prefabs: Record<string, Prefab> = Object.assign(
  {},
  ...trips.map(([Level, all]) => fromEach(all, (trip) => () => tripLevel(Level, trip))),
);
