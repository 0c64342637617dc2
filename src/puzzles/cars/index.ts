import type { Prefab } from '../../stage';
import { belt } from './belt';

export const prefabs: Record<string, Prefab> = { Level_DU_12: belt };
