import type { Prefab } from '../../stage';
import { river } from './KAV_ElephantWeight';
import { flock } from './KAV_WeightSheep';
import { jars } from './Level_DU_sugarWeight';

export const prefabs: Record<string, Prefab> = {
  Level_KAV_ElephantWeight: river,
  Level_KAV_WeightSheep1: flock,
  Level_DU_sugarWeight: jars,
};
