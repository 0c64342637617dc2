import { GAME_MODE } from '../../framework/modes';
import { isRecord, isWhole } from '../../framework/storage';

/**
 * The first release numbered a mode's levels without gaps, although most of them were still to come.
 * These are the places of what it had, where they differ from its numbers.
 */
const firstRelease: Readonly<Record<number, readonly number[]>> = {
  [GAME_MODE.NORMAL]: [
    1, 3, 9, 10, 11, 12, 13, 15, 17, 18, 34, 60, 61, 62, 63, 74, 75, 76, 77, 85, 86, 87, 88, 89, 95,
    96, 97,
  ],
  [GAME_MODE.ONE_DRAW]: [14, 15, 16, 17, 18, 19],
  [GAME_MODE.WONDERFUL]: [53, 54, 55, 56],
  [GAME_MODE.WONDERFUL2]: [53, 54, 55, 56],
};

/** Stands in records that count places. */
export const PLACES_MARK = { counts: 'places' };

/** One past the last number was the next level to come. */
const placeOf = (number: number, places: readonly number[]): number =>
  places[number - 1] ?? places[places.length - 1] + number - places.length;

/** What lies between two levels that were open is open, too: the first of them had been won. */
function openPlaces(numbers: readonly number[], places: readonly number[]): number[] {
  return numbers.flatMap((number) => {
    const place = placeOf(number, places);
    const wasNext = number === 1 || numbers.includes(number - 1);
    const before = number === 1 ? 0 : placeOf(number - 1, places);
    return Array.from({ length: wasNext ? place - before : 1 }, (_, i) => place - i);
  });
}

function converted(record: unknown, places: readonly number[]): unknown {
  if (!isRecord(record)) return record;
  const isLevel = (value: unknown): value is number =>
    isWhole(value) && value > 0 && value <= places.length + 1;
  const { currLevel, farLevel, unlockLevleList: list } = record;
  return {
    currLevel: isLevel(currLevel) ? placeOf(currLevel, places) : undefined,
    farLevel: isLevel(farLevel) ? placeOf(farLevel, places) : undefined,
    unlockLevleList: Array.isArray(list) ? openPlaces(list.filter(isLevel), places) : undefined,
  };
}

/** The stored progress of all modes, counted by places also where it was saved by numbers. */
export function placesOnly(stored: Record<string, unknown>): Record<string, unknown> {
  if (stored.counts === PLACES_MARK.counts) return stored;
  const entries = Object.entries(stored).map(([mode, record]) => {
    const places = firstRelease[Number(mode)];
    return [mode, places ? converted(record, places) : record];
  });
  return Object.fromEntries(entries);
}
