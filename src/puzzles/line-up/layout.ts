import { freeRoom } from '../../kit/room';
import { clamp, type Point } from '../../stage';
import { TWIN } from './WordItem';

export const POSTER = { width: 400, height: 430 };
const GAP = 12;

/** Two rows of twins stand below the poster and the clock, which are as large as the screen allows. */
export function places() {
  const { top, bottom, height, middle } = freeRoom();
  const crowd = 2 * TWIN.height + GAP;
  const scale = clamp((height - crowd - 5 * GAP) / POSTER.height, 0.4, 0.8);
  const poster = POSTER.height * scale;
  const spare = (height - crowd - poster) / 3;
  const posterY = top - spare - poster / 2;
  const front = bottom + spare + TWIN.height / 2;
  const back = front + TWIN.height + GAP;
  const twins: Point[] = [
    ...[-1, 0, 1].map((x) => ({ x: x * TWIN.width, y: back })),
    ...[-0.5, 0.5].map((x) => ({ x: x * TWIN.width, y: front })),
  ];
  return {
    /** Before the start it is all there is to see. */
    poster: { x: 0, y: middle + 95, scale: 1.2 },
    start: { x: 0, y: middle - 270 },
    posterAside: { x: -185, y: posterY, scaleX: scale, scaleY: scale },
    clock: { x: 165, y: posterY },
    twins,
    wall: { y: (front + back) / 2, height: crowd + 2 * GAP },
  };
}
