import { cross, dot, log, type Point, stage } from '../stage';

export { clamp as getValueOfAreaMinMax } from '../stage';

/** Beyond one end begins the other. */
export const getNumLoopOfAreaMinMax = (value: number, min: number, max: number): number =>
  value < min ? max : value > max ? min : value;

export const numberInTheArea = (value: number, min: number, max: number): boolean =>
  min <= value && value <= max;

/** A number in decimals, cut and not rounded. Without zeros a whole number has none. */
export function keepDecimals(value: number, digits = 2, dropsZeros = false): string {
  const all = { useGrouping: false, maximumFractionDigits: 20 };
  const [whole, decimals = ''] = value.toLocaleString('en', all).split('.');
  const kept = decimals.slice(0, digits);
  const shown = dropsZeros ? kept : kept.padEnd(digits, '0');
  return shown === '' || (dropsZeros && Number(kept) === 0) ? whole : `${whole}.${shown}`;
}

/** Names today, for what is paid or counted once a day. */
export const getCurrDateDayString = (): string => new Date(stage.now()).toDateString();

/** A number between the two; not a number when they are the wrong way round. */
export function getRandNumberOfArrayTwo([low, high]: readonly [number, number]): number {
  if (low <= high) return low + stage.random() * (high - low);
  log.error('no range', low, high);
  return Number.NaN;
}

/** An index, the more often the greater its weight. */
export function getRandIPosByWeights(weights: readonly number[]): number {
  let left = stage.random() * weights.reduce((sum, weight) => sum + weight, 0);
  const index = weights.findIndex((weight) => {
    left -= weight;
    return left <= 0;
  });
  return index;
}

export const getRandItemOfArray = <T>(list: readonly T[]): T =>
  list[Math.floor(stage.random() * list.length)];

/** The same items in another order, as a new list. */
export function randomSortArray<T>(list: readonly T[]): T[] {
  const left = [...list];
  return list.map(() => left.splice(Math.floor(stage.random() * left.length), 1)[0]);
}

/** Degrees from the reference to the vector, in (-180, 180]; clockwise is positive. */
export function GetAngle(vector: Point, reference: Point = { x: 0, y: 1 }): number {
  const angle = (Math.atan2(cross(vector, reference), dot(vector, reference)) * 180) / Math.PI;
  return angle === -180 ? 180 : angle;
}
