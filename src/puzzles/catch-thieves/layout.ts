/*
 * Spreads the stops evenly around 0, with row 0 at the largest y because spots count downwards.
 */
import type { Point } from '../../stage';
import type { Stop } from './beat';

const WIDEST = 236;
const ROOM = { width: 500, height: 600 };

/** Where the stops lie around the town's middle. */
export function placesOf(town: readonly Stop[]): Point[] {
  const columns = Math.max(...town.map(({ spot }) => spot.x));
  const rows = Math.max(...town.map(({ spot }) => spot.y));
  // Two columns would give 500 / 2 = 250, cut to 236. A single column divides by 0, and Infinity
  // is cut to 236 too.
  const pitch = {
    x: Math.min(WIDEST, ROOM.width / columns),
    y: Math.min(WIDEST, ROOM.height / rows),
  };
  return town.map(({ spot }) => ({
    x: (spot.x - columns / 2) * pitch.x,
    y: (rows / 2 - spot.y) * pitch.y,
  }));
}
