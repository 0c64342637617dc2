import type { Prefab } from '../../stage';
import { guessPlaceModeScene } from './guessPlaceMode';

export const scenes: Record<string, Prefab> = { guessPlaceMode: guessPlaceModeScene };
