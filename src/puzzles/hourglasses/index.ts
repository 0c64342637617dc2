import type { Prefab } from '../../stage';
import { hourglasses } from './KAV_Hourglss';

export const prefabs: Record<string, Prefab> = { Level_KAV_Hourglass: hourglasses };
