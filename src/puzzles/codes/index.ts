import type { Prefab } from '../../stage';
import { prefabs as riddles } from './riddles';

export const prefabs: Record<string, Prefab> = { ...riddles };
