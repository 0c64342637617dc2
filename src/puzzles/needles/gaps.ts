import type { Task } from './tasks';

/** Seconds by which a tap may be too early or too late: the needle slips aside then. */
const SLACK = 0.04;

/** From -180 up to 180. */
const wrapped = (angle: number): number => angle - 360 * Math.round(angle / 360);

/**
 * Where a needle sticks that arrives at `angle`: there, or aside by as much as it may slip. Nothing
 * when others leave no room. All angles are the cushion's own, in degrees.
 */
export function roomAt(
  angle: number,
  others: readonly number[],
  { girth, turn }: Task,
): number | undefined {
  const slip = (SLACK * 360) / turn;
  const away = others.map((other) => wrapped(other - angle));
  const fits = (aside: number) =>
    Math.abs(aside) <= slip && away.every((other) => Math.abs(other - aside) > girth - 1e-6);
  const asides = [0, ...away.flatMap((other) => [other - girth, other + girth])].filter(fits);
  if (asides.length === 0) return undefined;
  return angle + asides.reduce((best, aside) => (Math.abs(aside) < Math.abs(best) ? aside : best));
}

/** The nearest of the others, by its number, and how far it is. */
export function nearestTo(angle: number, others: readonly number[]) {
  const distances = others.map((other) => Math.abs(wrapped(other - angle)));
  const distance = Math.min(...distances);
  return { distance, index: distances.indexOf(distance) };
}

/**
 * Where in a step a throw happens, from -0.5 to 0.5, in degrees of the cushion. Without it needles
 * could only ever meet in as many places as a turn has steps.
 */
export const driftOf = (thrown: number, { turn }: Task): number =>
  (((thrown * 0.618034) % 1) - 0.5) * (6 / turn);
