import type { Prefab } from '../../stage';
import { cage } from './cage';
import { pasture } from './pasture';

export const prefabs: Record<string, Prefab> = {
  Level_DU_JiTuTongLong: cage,
  Level_DU_NiuYangTongJuan: pasture,
};
