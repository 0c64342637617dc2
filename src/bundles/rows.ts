/// <reference types="vite/types/importMeta.d.ts" />
import { GAME_MODE, gameMode_json } from '../framework/modes';
import type { LevelEntry, LevelLists } from '../shell/levels';

/** What a level says of itself; what a group says holds for all of its levels. */
interface LevelFacts {
  /** The bundle that holds the prefab. */
  bundle: string;
  /** None where the mode's whole scene is the puzzle; the family brings that scene then. */
  prefab?: string;
  title: string;
  /** What players read who buy a tip; without one they see the solution drawn. */
  tips?: string;
  /** The words of the tip only cheer: the solution is drawn below them. */
  showsWay?: boolean;
  winText?: string;
  loseText?: string;
  /** The tips page offers power, too. */
  reward?: boolean;
  /** Whose scene hosts the level, when it isn't the list's own mode. */
  mode?: number;
  /** The number by which a whole-scene mode finds its own data. */
  level?: number;
  /** The family brings the host mode's scene, although the level is a prefab. */
  scene?: boolean;
  /** In no player's list: only authors and tests open it. Its place is beyond 900. */
  sample?: boolean;
}

/** Levels of one list as a family's `levels.json` holds them, by their places in that list. */
export interface LevelGroup extends Partial<LevelFacts> {
  /** The mode in whose list they stand. */
  list: number;
  /** A level that needs to say nothing else is the name of its prefab. */
  levels: { readonly [place: string]: string | Partial<LevelFacts> | undefined };
}

export interface LevelRow extends LevelFacts {
  list: number;
  /** Its number in the list, and so its identity: progress and addresses hang on it. */
  place: number;
}

interface FamilyRow extends LevelRow {
  family: string;
}

const known: Record<keyof LevelFacts, true> = {
  bundle: true,
  prefab: true,
  title: true,
  tips: true,
  showsWay: true,
  winText: true,
  loseText: true,
  reward: true,
  mode: true,
  level: true,
  scene: true,
  sample: true,
};

/** A misspelt key would change nothing, and nobody would notice. */
function refuseUnknown(facts: object, where: string): void {
  const stranger = Object.keys(facts).find((key) => !(key in known));
  if (stranger) throw new Error(`${where}: nobody knows "${stranger}"`);
}

/** One row for each level of a family's `levels.json`. */
export const rowsOf = (groups: readonly LevelGroup[]): LevelRow[] =>
  groups.flatMap(({ list, levels, ...shared }) => {
    refuseUnknown(shared, `levels of list ${list}`);
    return Object.entries(levels).map(([place, level = {}]) => {
      const own = typeof level === 'string' ? { prefab: level } : level;
      refuseUnknown(own, `level ${list}:${place}`);
      return { bundle: '', title: '', ...shared, ...own, list, place: Number(place) };
    });
  });

// All of them are fetched together at the start: the lists are put together from every family.
const files = import.meta.glob<LevelGroup[]>('../puzzles/*/levels.json', {
  eager: true,
  import: 'default',
});

const families = Object.entries(files).map(([path, groups]) => ({
  family: path.split('/')[2],
  groups,
}));

export const rows: readonly FamilyRow[] = families.flatMap(({ family, groups }) =>
  rowsOf(groups)
    .filter((row) => !row.sample || import.meta.env.DEV)
    .map((row) => ({ ...row, family })),
);

/** Modes that are one game without levels: a family leaves their list empty and brings the scene. */
export const wholeGames = families.flatMap(({ family, groups }) =>
  groups
    .filter(({ levels }) => Object.keys(levels).length === 0)
    .map(({ list }) => ({ family, list, bundle: gameMode_json[list]?.name })),
);

/**
 * The name of the level's solution: that of its prefab, with the level's number where several share
 * one, else "MODE:NUMBER" of its scene.
 */
export const solutionName = ({ prefab, mode, list, place, level }: LevelRow): string => {
  if (!prefab) return `${mode ?? list}:${level ?? place}`;
  return level ? `${prefab}:${level}` : prefab;
};

/** What a family offers under a name, or "bundle/name" where two bundles use the same name. */
export const named = <T>(
  offers: Readonly<Record<string, T>> | undefined,
  bundle: string,
  name: string,
): T | undefined => offers?.[`${bundle}/${name}`] ?? offers?.[name];

const entry = (row: FamilyRow): LevelEntry => ({
  family: row.family,
  solution: solutionName(row),
  bundleName: row.bundle,
  name: row.prefab,
  mode: row.mode,
  title: row.title,
  tips: row.tips ?? '',
  showsWay: row.showsWay,
  winText: row.winText ?? '真厉害！',
  loseText: row.loseText ?? '再试试吧',
  reward: row.reward,
  level: row.level,
  sample: row.sample,
});

/** What can be played now, by its places. */
export function levelLists(all: readonly FamilyRow[] = rows): LevelLists {
  const lists: Record<number, Record<number, LevelEntry>> = {};
  for (const { list } of wholeGames) lists[list] = {};
  for (const row of all) {
    lists[row.list] ??= {};
    lists[row.list][row.place] = entry(row);
  }
  // Two modes share one list, but not the player's progress in it.
  if (lists[GAME_MODE.WONDERFUL]) lists[GAME_MODE.WONDERFUL2] = lists[GAME_MODE.WONDERFUL];
  return lists;
}

/** The bundle in whose scene the level is played. */
export const hostBundle = (row: LevelRow): string | undefined =>
  gameMode_json[row.mode ?? row.list]?.name;
