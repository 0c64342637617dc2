import type { Prefab } from '../../stage';
import { alarmClock } from './alarmClock';
import { pony } from './pony';
import { sheepRing } from './sheepRing';

export const prefabs: Record<string, Prefab> = {
  Level_PIM_RotHorse: pony,
  Level_PIM_Time1: alarmClock,
  Level_PIM_Sleep: sheepRing,
};
