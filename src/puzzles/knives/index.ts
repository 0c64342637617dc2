import type { Prefab } from '../../stage';
import { breaks } from './arenas/breaks';
import { journeys } from './arenas/journeys';
import { throws } from './arenas/throws';
import { tricks } from './arenas/tricks';

export const prefabs: Record<string, Prefab> = { ...throws, ...tricks, ...journeys, ...breaks };
