import type { Prefab } from '../../stage';
import { level as lamps } from './Level_DU_KaiDeng';
import { level as road } from './level_2';

export const prefabs: Record<string, Prefab> = { Level_DU_KaiDeng: lamps, level_2: road };
