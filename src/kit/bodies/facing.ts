import type { Node, Point } from '../../stage';

/** Where something looks that was made to look up: one of four ways, however it is turned. */
export function facing({ angle }: Node): Point {
  if (angle === 0) return { x: 0, y: 1 };
  if (Math.abs(angle) === 180) return { x: 0, y: -1 };
  return { x: angle > 0 ? -1 : 1, y: 0 };
}
