/*
 * Hands out the scene of the match equations under its name.
 */
import type { Prefab } from '../../stage';
import { matchEquationScene } from './matchEquation';

export const scenes: Record<string, Prefab> = { matchEquation: matchEquationScene };
