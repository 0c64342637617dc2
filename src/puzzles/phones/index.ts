import type { Prefab } from '../../stage';
import { lostPhone } from './room';

export const prefabs: Record<string, Prefab> = { Level_REM_10: lostPhone };
