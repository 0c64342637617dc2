import type { Task } from './tasks';

/**
 * How wide so many needles are, in degrees. Together they take up half of the rim at most, so that
 * they grow slimmer: the first ones need as good a look as the last, and always have a gap.
 */
export const girthOf = (needles: number): number => Math.min(18, 180 / needles);

/** From -180 to 180. */
const wrapped = (angle: number): number => angle - 360 * Math.round(angle / 360);

/** The nearest of the others, by its number, and how far away it is. All angles are in degrees. */
export function nearestTo(angle: number, others: readonly number[]) {
  const ways = others.map((other) => Math.abs(wrapped(other - angle)));
  const distance = Math.min(...ways);
  return { index: ways.indexOf(distance), distance };
}

/**
 * Where a needle sticks that arrives at `angle`. If it hits another one it slips into the nearest gap
 * that is wide enough. Nothing when that is too far.
 */
export function roomAt(
  angle: number,
  others: readonly number[],
  { slack, turn }: Task,
): number | undefined {
  const girth = girthOf(others.length + 1);
  const isFree = (place: number) => nearestTo(place, others).distance > girth - 1e-6;
  if (isFree(angle)) return angle;
  const reach = (slack * 360) / turn;
  const [aside] = others
    .flatMap((other) => [wrapped(other - angle) - girth, wrapped(other - angle) + girth])
    .filter((way) => Math.abs(way) <= reach && isFree(angle + way))
    .sort((a, b) => Math.abs(a) - Math.abs(b));
  return aside === undefined ? undefined : angle + aside;
}

/**
 * Where in a step a throw happens, from -0.5 to 0.5, in degrees of the cushion. Without it needles
 * could only ever meet in as many places as a turn has steps.
 */
export const driftOf = (thrown: number, { turn }: Task): number =>
  (((thrown * 0.618034) % 1) - 0.5) * (6 / turn);
