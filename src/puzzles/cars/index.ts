import type { Prefab } from '../../stage';
import { belt } from './belt';
import { crossing } from './crossing';
import { parking } from './parking';
import { brokenRoad, turnSignal } from './samples';

export const prefabs: Record<string, Prefab> = {
  Level_DU_12: belt,
  Level_DU_14: parking,
  Level_PIM_Road1: crossing,
  Level_PIM_Road2: brokenRoad,
  Level_REM_12: turnSignal,
};
