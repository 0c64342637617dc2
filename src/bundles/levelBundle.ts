/// <reference types="vite/types/importMeta.d.ts" />
import type { LevelEntry } from '../shell/levels';
import type { Solution } from '../shell/solution';
import type { BundleContent, Prefab } from '../stage';
import { hostBundle, named, rows, wholeGames } from './rows';

export { levelLists } from './rows';

/** What a family of puzzles offers by name. */
interface Family {
  prefabs?: Record<string, Prefab>;
  /** The scenes of whole bundles, by bundle name. */
  scenes?: Record<string, Prefab>;
}

const families = import.meta.glob<Family>('../puzzles/*/index.ts');

const solutions = import.meta.glob<{ solutions: Record<string, Solution> }>(
  '../puzzles/*/solutions.ts',
);

/** A way to win the level, to be shown as a tip. */
export async function fetchSolution(level: LevelEntry): Promise<Solution | undefined> {
  const content = await solutions[`../puzzles/${level.family}/solutions.ts`]?.();
  return named(content?.solutions, level.bundleName, level.solution);
}

type Offer = 'prefabs' | 'scenes';

async function fromFamily(
  family: string,
  offer: Offer,
  bundle: string,
  name = bundle,
): Promise<Prefab> {
  const content = await families[`../puzzles/${family}/index.ts`]?.();
  const prefab = named(content?.[offer], bundle, name);
  if (!prefab) throw new Error(`${family} has no ${name} among its ${offer}`);
  return prefab;
}

/** A bundle of levels is a list: its levels may come from many families. */
export function levelBundle(name: string): BundleContent {
  const levels = rows.filter((row) => row.bundle === name && row.prefab);
  const owner =
    wholeGames.find(({ bundle }) => bundle === name) ??
    rows.find((row) => hostBundle(row) === name && (row.scene || !row.prefab));
  return {
    scene: async () => {
      if (owner) return fromFamily(owner.family, 'scenes', name);
      const { modeScene } = await import('../shell/scenes');
      return modeScene(name);
    },
    prefabs: Object.fromEntries(
      levels.map(({ family, prefab = '' }) => [
        `Level/${prefab}`,
        () => fromFamily(family, 'prefabs', name, prefab),
      ]),
    ),
  };
}
