/*
 * Offers the puzzle's scene under the mode name pinziGaoshouMode.
 */
import type { Prefab } from '../../stage';
import { pinziGaoshouScene } from './Broad';

export const scenes: Record<string, Prefab> = { pinziGaoshouMode: pinziGaoshouScene };
