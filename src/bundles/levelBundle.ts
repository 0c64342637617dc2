/// <reference types="vite/types/importMeta.d.ts" />
import type { LevelEntry } from '../shell/levels';
import { levelRoot, type Solution, type WayToWin } from '../shell/solution';
import type { BundleContent, Node, Prefab } from '../stage';
import { hostBundle, named, rows, wholeGames } from './rows';

export { levelLists } from './rows';

/** What a family of puzzles offers by name. */
interface Family {
  prefabs?: Record<string, Prefab>;
  /** The scenes of whole bundles, by bundle name. */
  scenes?: Record<string, Prefab>;
}

const families = import.meta.glob<Family>('../puzzles/*/index.ts');

/** How the levels of a family are won. */
interface Ways {
  solutions: Record<string, Solution>;
  /** From where the player has got to in the running level. */
  wayOn?: (level: Node) => Solution | undefined | Promise<Solution | undefined>;
}

const ways = import.meta.glob<Ways>('../puzzles/*/solutions.ts');

const fetchWays = async ({ family }: LevelEntry): Promise<Ways | undefined> =>
  ways[`../puzzles/${family}/solutions.ts`]?.();

/** A way to win the level from its start. */
export async function fetchSolution(level: LevelEntry): Promise<Solution | undefined> {
  const content = await fetchWays(level);
  return named(content?.solutions, level.bundleName, level.solution);
}

/** What a tip shows: the way on where the family knows it, else the way from the start. */
export async function fetchTip(level: LevelEntry): Promise<WayToWin | undefined> {
  const content = await fetchWays(level);
  const wayOn = await content?.wayOn?.(levelRoot());
  const moves = wayOn ?? (await fetchSolution(level));
  return moves && { moves, leads: wayOn !== undefined };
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
  const levels = rows.filter((row) => row.bundleName === name && row.name);
  const owner =
    wholeGames.find(({ bundle }) => bundle === name) ??
    rows.find((row) => hostBundle(row) === name && (row.scene || !row.name));
  return {
    scene: async () => {
      if (owner) return fromFamily(owner.family, 'scenes', name);
      const { modeScene } = await import('../shell/scenes');
      return modeScene(name);
    },
    prefabs: Object.fromEntries(
      levels.map(({ family, name: prefab = '' }) => [
        `Level/${prefab}`,
        () => fromFamily(family, 'prefabs', name, prefab),
      ]),
    ),
  };
}
