import type { Prefab } from '../../stage';
import { differences } from './differences';
import { dots } from './dots';
import { shopWithGlobe } from './globe';
import { lineOfSuspects } from './thief';

export const prefabs: Record<string, Prefab> = {
  KAV_BuyEarth: shopWithGlobe,
  KAV_WhoisThief: lineOfSuspects,
  Level_KAV_LinePoint: dots,
  ...differences,
};
