import type { Prefab } from '../../stage';
import { greedyWolfScene } from './PlayBoard';

export const scenes: Record<string, Prefab> = { appleSnakeMode: greedyWolfScene };
