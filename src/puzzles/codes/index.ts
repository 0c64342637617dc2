import type { Prefab } from '../../stage';
import { prefabs as guessings } from './guessing';
import { prefabs as riddles } from './riddles';

export const prefabs: Record<string, Prefab> = { ...riddles, ...guessings };
