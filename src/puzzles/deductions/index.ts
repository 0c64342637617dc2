/*
 * Maps each deduction level's name to the function that builds it.
 */
import type { Prefab } from '../../stage';
import { animalRow } from './animals';
import { candyBoxes } from './candy';

export const prefabs: Record<string, Prefab> = {
  Level_KAV_AnimalSort: animalRow,
  Level_REM_GuessCandy: candyBoxes,
};
