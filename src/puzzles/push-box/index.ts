import type { Prefab } from '../../stage';
import { pushBoxScene } from './PushBox';

export const scenes: Record<string, Prefab> = { pushBoxMode: pushBoxScene };
