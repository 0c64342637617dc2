/// <reference types="vite/types/importMeta.d.ts" />
import { named } from '../bundles/rows';
import type { LevelEntry } from '../shell/levels';
import type { Ideas, Solution } from '../shell/solution';

const files = import.meta.glob<Ideas>('../puzzles/*/ideas.ts', { import: 'ideas' });

/** What players try first in a level, by what it is. */
export async function fetchIdeas({
  family,
  bundleName,
  solution,
}: LevelEntry): Promise<Record<string, Solution>> {
  const ideas = await files[`../puzzles/${family}/ideas.ts`]?.();
  return named(ideas, bundleName, solution) ?? {};
}
