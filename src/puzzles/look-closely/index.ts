import type { Prefab } from '../../stage';
import { cakes } from './cakes';
import { sunflowers } from './sunflowers';

export const prefabs: Record<string, Prefab> = {
  Level_DU_2: cakes,
  Level_PIM_Follower1: sunflowers,
};
