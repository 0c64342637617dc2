import type { Prefab } from '../../stage';
import { level as islands } from './KAV_SheepThrough';
import { level as gems } from './Level_DU_DaiBaoShi';

export const prefabs: Record<string, Prefab> = {
  Level_KAV_SheepThrough: islands,
  Level_DU_DaiBaoShi: gems,
};
