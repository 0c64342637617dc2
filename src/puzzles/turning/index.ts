import type { Prefab } from '../../stage';
import { pony } from './pony';

export const prefabs: Record<string, Prefab> = { Level_PIM_RotHorse: pony };
