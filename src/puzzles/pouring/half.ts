import { clamp } from '../../stage';
/**
 * A cup that is turned until its water reaches from the lip to the opposite corner of its bottom is
 * half full. Amounts are heights of the water over its lowest corner, as long as it is turned.
 */
export const CUP = { width: 215, lip: 216.4, full: 192.27 };

const HALF = { height: 153, near: 6 };
const SLANT = { angle: 45, near: 3 };
/** Nobody sets it down more exactly. */
const UPRIGHT = 14;
/** With less nothing is left to measure. */
const LEAST = 80;

/** What is left in a cup that has been turned so far. */
export const heightAfter = (height: number, angle: number): number =>
  clamp(CUP.lip * Math.cos((angle * Math.PI) / 180), 0, height);

const isHalf = (height: number): boolean => Math.abs(height - HALF.height) < HALF.near;

export const isSlanted = (angle: number): boolean =>
  Math.abs(Math.abs(angle) - SLANT.angle) < SLANT.near;

/** Fingers tremble: where half is, the cup holds on to its angle for a moment. */
export const caught = (angle: number): number =>
  Math.abs(Math.abs(angle) - SLANT.angle) < 5 ? Math.sign(angle) * SLANT.angle : angle;

/** What it means to let go of a cup like that. */
export function judge(
  height: number,
  angle: number,
  hasPoured: boolean,
): 'won' | 'lost' | 'stuck' | undefined {
  if (isHalf(height)) return isSlanted(angle) || Math.abs(angle) < UPRIGHT ? 'won' : undefined;
  // There is one try: what the other cup has got stays there.
  if (hasPoured || height < LEAST) return 'lost';
  return height > HALF.height ? undefined : 'stuck';
}
