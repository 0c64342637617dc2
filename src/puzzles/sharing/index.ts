import type { Prefab } from '../../stage';
import { plates } from './KAV_CutMeat';
import { lambs } from './Level_DU_SanCaiSiYang';

export const prefabs: Record<string, Prefab> = {
  Level_DU_SanCaiSiYang: lambs,
  Level_KAV_CutMeat: plates,
};
