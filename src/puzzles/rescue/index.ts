import type { Prefab } from '../../stage';
import * as shelters from './shelters';
import * as walks from './walks';

export const prefabs: Record<string, Prefab> = { ...walks, ...shelters };
