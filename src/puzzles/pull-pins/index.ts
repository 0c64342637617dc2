import type { Prefab } from '../../stage';
import { contraptions } from './contraptions';

export const prefabs: Record<string, Prefab> = contraptions;
