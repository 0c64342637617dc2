import { freeRoom } from '../../kit/room';
import { clamp } from '../../stage';
import { WALL } from './stands';

export const POSTER = { width: 400, height: 430 };
const GAP = 12;

/** The wall with the twins is below the poster and the clock, which are as large as the screen allows. */
export function places() {
  const { top, bottom, height, middle } = freeRoom();
  const scale = clamp((height - WALL.height - 4 * GAP) / POSTER.height, 0.4, 0.8);
  const poster = POSTER.height * scale;
  const spare = (height - WALL.height - poster) / 3;
  const posterY = top - spare - poster / 2;
  return {
    /** Before the start it is all there is to see. */
    poster: { x: 0, y: middle + 95, scale: 1.2 },
    start: { x: 0, y: middle - 270 },
    posterAside: { x: -185, y: posterY, scaleX: scale, scaleY: scale },
    clock: { x: 165, y: posterY },
    wall: { x: 0, y: bottom + spare + WALL.height / 2 },
  };
}
