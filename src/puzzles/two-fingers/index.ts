import type { Prefab } from '../../stage';
import { archery } from './archery';
import { doll } from './doll';
import { fan, hiddenOx } from './samples';
import { magicSpoon } from './spoon';

export const prefabs: Record<string, Prefab> = {
  Level_PIM_1: archery,
  Level_REM_6: doll,
  Level_DU_7: magicSpoon,
  Level_PIM_Fengshan: fan,
  Level_PIM_HideOx: hiddenOx,
};
