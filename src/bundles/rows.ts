/// <reference types="vite/types/importMeta.d.ts" />
import { GAME_MODE, gameMode_json } from '../framework/modes';
import type { LevelFacts, LevelInfo, LevelLists } from '../shell/levels';

/** What a level says, or a group for all of its levels. */
interface Written extends Partial<Omit<LevelFacts, 'host'>> {
  /** Whose scene hosts the level, when it isn't the list's own mode. */
  mode?: GAME_MODE;
  /** The bundle that holds the prefab. */
  bundle?: string;
  /** None where the mode's whole scene is the puzzle; the family brings that scene then. */
  prefab?: string;
}

/** Levels of one list as a family's `levels.json` holds them, by their places in that list. */
export interface LevelGroup extends Written {
  /** The mode in whose list they stand. */
  list: number;
  /** A level that needs to say nothing else is the name of its prefab. */
  levels: { readonly [place: string]: string | Written | undefined };
}

const known: Record<keyof Written, true> = {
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

const usual = { title: '', tips: '', winText: '真厉害！', loseText: '再试试吧' };

/**
 * The name of the level's solution: that of its prefab, with the level's number where several share
 * one, else "MODE:NUMBER" of its scene.
 */
function solutionName(info: Omit<LevelInfo, 'solution'>): string {
  const { name, mode, place, host = mode, level } = info;
  if (!name) return `${host}:${level ?? place}`;
  return level ? `${name}:${level}` : name;
}

/** One row for each level of a family's `levels.json`. */
export const rowsOf = (groups: readonly LevelGroup[], family = ''): LevelInfo[] =>
  groups.flatMap(({ list: mode, levels, ...shared }) => {
    refuseUnknown(shared, `levels of list ${mode}`);
    return Object.entries(levels).map(([place, level = {}]) => {
      const own = typeof level === 'string' ? { prefab: level } : level;
      refuseUnknown(own, `level ${mode}:${place}`);
      const { bundle = '', prefab: name, mode: host, ...facts } = { ...usual, ...shared, ...own };
      const info = {
        ...facts,
        family,
        bundleName: bundle,
        name,
        mode,
        host,
        place: Number(place),
      };
      return { ...info, solution: solutionName(info) };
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

export const rows: readonly LevelInfo[] = families
  .flatMap(({ family, groups }) => rowsOf(groups, family))
  .filter(({ sample }) => !sample || import.meta.env.DEV);

/** Modes that are one game without levels: a family leaves their list empty and brings the scene. */
export const wholeGames = families.flatMap(({ family, groups }) =>
  groups
    .filter(({ levels }) => Object.keys(levels).length === 0)
    .map(({ list }) => ({ family, list, bundle: gameMode_json[list]?.name })),
);

/** What a family offers under a name, or "bundle/name" where two bundles use the same name. */
export const named = <T>(
  offers: Readonly<Record<string, T>> | undefined,
  bundle: string,
  name: string,
): T | undefined => offers?.[`${bundle}/${name}`] ?? offers?.[name];

const told = ({ family, solution }: LevelInfo): string => `${solution} of ${family}`;

/** What can be played now, by its places. */
export function levelLists(all: readonly LevelInfo[] = rows): LevelLists {
  const lists: Record<number, Record<number, LevelInfo>> = {};
  for (const { list } of wholeGames) lists[list] = {};
  for (const row of all) {
    const { mode, place } = row;
    lists[mode] ??= {};
    const other = lists[mode][place];
    if (other) throw new Error(`two levels at ${mode}:${place}: ${told(other)} and ${told(row)}`);
    lists[mode][place] = row;
  }
  // Two modes share one list, but not the player's progress in it.
  if (lists[GAME_MODE.WONDERFUL]) lists[GAME_MODE.WONDERFUL2] = lists[GAME_MODE.WONDERFUL];
  return lists;
}

/** The bundle in whose scene the level is played. */
export const hostBundle = ({ mode, host = mode }: LevelInfo): string | undefined =>
  gameMode_json[host]?.name;
