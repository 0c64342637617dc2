import type { Prefab } from '../../stage';
import { prefabs as balls } from './balls';
import { prefabs as slings } from './slings';

export const prefabs: Record<string, Prefab> = { ...slings, ...balls };
