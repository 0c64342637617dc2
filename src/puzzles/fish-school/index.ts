import type { Prefab } from '../../stage';
import { fishScene } from './fishMode';

export const scenes: Record<string, Prefab> = { fishMode: fishScene };
