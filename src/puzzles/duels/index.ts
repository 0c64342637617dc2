/*
 * Maps level names to the functions that build them; solutions.ts uses the same names as keys.
 */
import type { Prefab } from '../../stage';
import { level as coins } from './KAV_GetCoin';
import { level as race } from './Level_DU_JingJia';
import { level as drops } from './Level_REM_Drip';
import { level as rows } from './Level_REM_RatsPioneer';

export const prefabs: Record<string, Prefab> = {
  Level_KAV_GetCoin: coins,
  Level_DU_JingJia: race,
  Level_REM_Drip: drops,
  Level_REM_RatsPioneer: rows,
};
