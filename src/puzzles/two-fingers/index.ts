import type { Prefab } from '../../stage';
import { archery } from './archery';
import { doll } from './doll';
import { magicSpoon } from './spoon';

export const prefabs: Record<string, Prefab> = {
  Level_PIM_1: archery,
  Level_REM_6: doll,
  Level_DU_7: magicSpoon,
};
