import { boxAround, type Point } from '../../stage';

/** Run through the middle of the whole thing, and in both ways as far apart as squares are large. */
export interface Grooves {
  width: number;
  height: number;
}

/** The groove inside an outline that is nearest to a stroke across it; null when it has none that way. */
export function grooveNear(
  outline: readonly Point[],
  [from, to]: readonly [Point, Point],
  { width, height }: Grooves,
): [from: Point, to: Point] | null {
  const box = boxAround(outline);
  const [right, up] = [to.x - from.x, to.y - from.y];
  const isUpright = Math.abs(up) > Math.abs(right);
  const [start, size, pitch] = isUpright ? [box.x, box.width, width] : [box.y, box.height, height];
  // Where the stroke crosses the middle of the piece.
  const at = isUpright
    ? from.x + (right / up) * (box.y + box.height / 2 - from.y)
    : from.y + (up / right) * (box.x + box.width / 2 - from.x);
  const first = Math.ceil(start / pitch + 0.5);
  const last = Math.floor((start + size) / pitch - 0.5);
  if (first > last) return null;
  const groove = pitch * Math.min(Math.max(Math.round(at / pitch), first), last);
  return isUpright
    ? [
        { x: groove, y: box.y - pitch },
        { x: groove, y: box.y + box.height + pitch },
      ]
    : [
        { x: box.x - pitch, y: groove },
        { x: box.x + box.width + pitch, y: groove },
      ];
}
