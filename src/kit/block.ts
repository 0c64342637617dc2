import type { Shape } from '../stage';

/** A filled rectangle by its middle, for walls, roads and furniture. */
export const block = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: number,
  corner = 0,
): Shape => ({ box: { x: x - width / 2, y: y - height / 2, width, height }, corner, fill });
