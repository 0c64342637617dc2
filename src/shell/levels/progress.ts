import { allModes, type GAME_MODE } from '../../framework/modes';
import { isRecord, isWhole } from '../../framework/storage';
import { placesOnly } from './positions';

/** How far a player has come in one mode. */
export interface Progress {
  /** What a plain start loads. After the last level is won it is one more than there are. */
  currLevel: number;
  farLevel: number;
  /** Ascending. The name is that of the stored record. */
  unlockLevleList: number[];
  maxLevel: number;
}

/** More than any mode will ever have. */
const MANY = 999;

export const upTo = (last: number): number[] => Array.from({ length: last }, (_, i) => i + 1);

export const ascending = (levels: Iterable<number>): number[] =>
  [...new Set(levels)].sort((a, b) => a - b);

/** Takes over what is sound of a stored record; the rest gets its defaults. */
function repaired(stored: unknown, levels: readonly number[]): Progress {
  const record = isRecord(stored) ? stored : {};
  // A mode without levels today keeps what was reached in it before.
  const last = levels[levels.length - 1] ?? MANY;
  const levelIn = (value: unknown) => (isWhole(value) && value > 0 ? Math.min(value, last) : 1);
  const farLevel = levelIn(record.farLevel);
  const isThrough = record.currLevel === last + 1;
  const { unlockLevleList: list } = record;
  const unlocked = Array.isArray(list) ? list.filter((level) => isWhole(level) && level > 0) : [];
  return {
    currLevel: isThrough ? last + 1 : levelIn(record.currLevel),
    farLevel,
    unlockLevleList: unlocked.length > 0 ? unlocked : upTo(farLevel),
    maxLevel: levels[levels.length - 1] ?? 0,
  };
}

/** The progress in every mode, by mode number; the levels of each are given by their places. */
export function readProgress(
  stored: unknown,
  levelsIn: (mode: GAME_MODE) => readonly number[],
): Record<number, Progress> {
  const records = isRecord(stored) ? placesOnly(stored) : {};
  return Object.fromEntries(
    allModes.map((mode) => [mode, repaired(records[mode], levelsIn(mode))] as const),
  );
}
