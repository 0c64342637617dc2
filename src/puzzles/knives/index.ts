import type { Prefab } from '../../stage';
import { throws } from './arenas/throws';

export const prefabs: Record<string, Prefab> = { ...throws };
