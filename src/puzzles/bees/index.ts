import type { Prefab } from '../../stage';
import * as first from './first';

export const prefabs: Record<string, Prefab> = { ...first };
