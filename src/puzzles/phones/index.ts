import type { Prefab } from '../../stage';
import { lockedPhone } from './lockedPhone';
import { lostPhone } from './room';
import { flatPhone, fruitCode } from './samples';

export const prefabs: Record<string, Prefab> = {
  Level_REM_10: lostPhone,
  Level_REM_Phone: lockedPhone,
  Level_PIM_PhonePower: flatPhone,
  Level_PIM_Serect1: fruitCode,
};
