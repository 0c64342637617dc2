import type { Task } from './tasks';

/** In degrees. */
function widestGap(angles: readonly number[]): number {
  const inTurn = angles.map((angle) => ((angle % 360) + 360) % 360).sort((a, b) => a - b);
  const gaps = inTurn.map((angle, i) => (inTurn[i + 1] ?? inTurn[0] + 360) - angle);
  return gaps.length > 0 ? Math.max(...gaps) : 360;
}

/**
 * How wide all needles are, in degrees, once another one joins the others. They grow slimmer, so that
 * the widest gap always has room for one more. At first they take up more than half of the rim, though:
 * who drums without looking leaves gaps that are too narrow, and soon finds no other.
 */
export const girthAmong = (others: readonly number[]): number =>
  Math.min(18, 212 / (others.length + 1) - 0.5, widestGap(others) / 2.3);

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
  const girth = girthAmong(others);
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
