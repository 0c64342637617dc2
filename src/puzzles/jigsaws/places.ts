import { freeRoom } from '../../kit/room';
import { clamp, stage } from '../../stage';
import type { Jigsaw } from './jigsaws';

export const RIM = 20;

/**
 * Where the frame and the tray below it are. On high screens all of that is larger, but what waits in
 * the tray, which would not fit side by side.
 */
export function places({ width, height }: Jigsaw) {
  const room = freeRoom();
  const widest = (stage.width - 44) / (width + 2 * RIM);
  const scale = clamp(room.growth, 1, Math.min(1.25, widest));
  const frame = room.top / scale - RIM - 10 - height / 2;
  const edge = frame - height / 2 - RIM - 10;
  return { scale, frame, edge, tray: (edge + room.bottom / scale) / 2 };
}

/** Where a piece waits, by what its place is on the lowest screen. */
export function waiting(jigsaw: Jigsaw, { x, y }: { x: number; y: number }) {
  const { scale, tray } = places(jigsaw);
  return { x: x / scale, y: tray + y / scale };
}
