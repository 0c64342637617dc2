import type { Prefab } from '../../stage';
import { changeOneScene } from './changeOneMode';
import { puzzles } from './characters';
import { level } from './level';

export const scenes: Record<string, Prefab> = { changeOneMode: changeOneScene };

export const prefabs: Record<string, Prefab> = Object.fromEntries(
  puzzles.map((puzzle, i) => [`${i + 1}`, level(puzzle)]),
);
