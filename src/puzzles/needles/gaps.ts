import type { Task } from './tasks';

/** Seconds by which a tap may be too early or too late: the needle slips aside then. */
const SLACK = 0.04;

/** From -180 to 180. */
const wrapped = (angle: number): number => angle - 360 * Math.round(angle / 360);

/** The nearest of the others, by its number, and the way to it. All angles are in degrees. */
export function nearestTo(angle: number, others: readonly number[]) {
  const ways = others.map((other) => wrapped(other - angle));
  const distance = Math.min(...ways.map(Math.abs));
  const index = ways.findIndex((way) => Math.abs(way) === distance);
  return { index, distance, way: ways[index] };
}

/**
 * Where a needle sticks that arrives at `angle`. If it hits another one it slips to one side of it.
 * Nothing when that is too far, or others leave no room.
 */
export function roomAt(
  angle: number,
  others: readonly number[],
  { girth, turn }: Task,
): number | undefined {
  const { distance, way } = nearestTo(angle, others);
  if (distance >= girth) return angle;
  const sides = way > 0 ? [way - girth, way + girth] : [way + girth, way - girth];
  const aside = sides.find(
    (side) =>
      Math.abs(side) <= (SLACK * 360) / turn &&
      nearestTo(angle + side, others).distance > girth - 1e-6,
  );
  return aside === undefined ? undefined : angle + aside;
}

/**
 * Where in a step a throw happens, from -0.5 to 0.5, in degrees of the cushion. Without it needles
 * could only ever meet in as many places as a turn has steps.
 */
export const driftOf = (thrown: number, { turn }: Task): number =>
  (((thrown * 0.618034) % 1) - 0.5) * (6 / turn);
