/// <reference types="vite/types/importMeta.d.ts" />
import type { LevelEntry } from '../shell/levels';
import type { Solution } from '../shell/solution';
import { rows } from './rows';

const solutions = import.meta.glob<Record<string, Solution>>('../puzzles/*/solutions.ts', {
  import: 'solutions',
});

/** A way to win the level, for its tip. */
export async function wayToWin({ bundleName, name }: LevelEntry): Promise<Solution | undefined> {
  const row = rows.find(({ bundle, prefab }) => bundle === bundleName && prefab === name);
  const family = await solutions[`../puzzles/${row?.family}/solutions.ts`]?.();
  return name === undefined ? undefined : family?.[name];
}
