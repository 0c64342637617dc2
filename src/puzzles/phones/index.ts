import type { Prefab } from '../../stage';
import { lockedPhone } from './lockedPhone';
import { lostPhone } from './room';

export const prefabs: Record<string, Prefab> = {
  Level_REM_10: lostPhone,
  Level_REM_Phone: lockedPhone,
};
