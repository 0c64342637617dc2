/// <reference types="vite/types/importMeta.d.ts" />
import { GAME_MODE, gameMode_json } from '../framework/modes';
import type { LevelEntry, LevelLists } from '../shell/levels';

/** A level as its family's `levels.json` lists it. */
export interface LevelRow {
  /** The mode in whose list it stands, and its place there; places may leave gaps. */
  list: number;
  place: number;
  bundle: string;
  /** None where the mode's whole scene is the puzzle; the family brings that scene then. */
  prefab?: string;
  title: string;
  tips: string;
  winText?: string;
  loseText?: string;
  reward?: boolean;
  /** Whose scene hosts the level, when it isn't the list's own mode. */
  mode?: number;
  level?: number;
  /** The family brings the host mode's scene, although the level is a prefab. */
  scene?: boolean;
  /** In no player's list: only authors and tests open it. */
  sample?: boolean;
}

interface FamilyRow extends LevelRow {
  family: string;
}

// All of them are fetched together at the start: the lists are put together from every family.
const files = import.meta.glob<LevelRow[]>('../puzzles/*/levels.json', {
  eager: true,
  import: 'default',
});

export const rows: readonly FamilyRow[] = Object.entries(files).flatMap(([path, family]) =>
  family
    .filter((row) => !row.sample || import.meta.env.DEV)
    .map((row) => ({ ...row, family: path.split('/')[2] })),
);

/** The number under which the player meets the level. */
export const numberOf = (row: LevelRow): number =>
  rows.filter((other) => other.list === row.list && other.place <= row.place).length;

/** The name of the level's solution: that of its prefab, else "MODE:NUMBER" of its scene. */
export const solutionName = ({ prefab, mode, ...row }: LevelRow): string =>
  prefab ?? `${mode ?? row.list}:${row.level ?? numberOf(row)}`;

const entry = (row: FamilyRow): LevelEntry => ({
  family: row.family,
  solution: solutionName(row),
  bundleName: row.bundle,
  name: row.prefab,
  mode: row.mode,
  title: row.title,
  tips: row.tips,
  winText: row.winText ?? '真厉害！',
  loseText: row.loseText ?? '再试试吧',
  reward: row.reward,
  level: row.level,
});

/** What can be played now, in the final order and without gaps. */
export function levelLists(all: readonly FamilyRow[] = rows): LevelLists {
  const lists: Record<number, LevelEntry[]> = {};
  for (const row of [...all].sort((a, b) => a.place - b.place)) {
    lists[row.list] ??= [];
    lists[row.list].push(entry(row));
  }
  // Two modes share one list, but not the player's progress in it.
  if (lists[GAME_MODE.WONDERFUL]) lists[GAME_MODE.WONDERFUL2] = lists[GAME_MODE.WONDERFUL];
  return lists;
}

/** The bundle in whose scene the level is played. */
export const hostBundle = (row: LevelRow): string | undefined =>
  gameMode_json[row.mode ?? row.list]?.name;
