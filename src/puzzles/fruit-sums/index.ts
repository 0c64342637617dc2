import type { Prefab } from '../../stage';
import { iqCeilingComputeModeScene } from './iqCeilingComputeMode';

export const scenes: Record<string, Prefab> = { iqCeilingComputeMode: iqCeilingComputeModeScene };
