import type { Prefab } from '../../stage';
import { trickBridge } from './KAV_CattleAndFarmer';
import { towing } from './Level_PIM_Boat';
import { barge } from './Level_PIM_Bridge';

export const prefabs: Record<string, Prefab> = {
  Level_PIM_Boat1: towing,
  Level_PIM_Bridge: barge,
  Level_KAV_WolfAndSheep6: trickBridge,
};
