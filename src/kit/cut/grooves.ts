import { boxAround, clamp, type Point } from '../../stage';

/** Run through the middle of the whole thing, and in both ways as far apart as squares are large. */
export interface Grooves {
  width: number;
  height: number;
}

const flipped = ({ x, y }: Point): Point => ({ x: y, y: x });

/**
 * The groove of a rectangular piece that is nearest to a stroke across it; a stroke over half of the
 * piece cracks all of it. None when nothing breaks.
 */
export function grooveNear(
  outline: readonly Point[],
  from: Point,
  to: Point,
  { width, height }: Grooves,
): Point[] {
  const isUpright = Math.abs(to.y - from.y) > Math.abs(to.x - from.x);
  if (isUpright) return uprightGroove(outline, from, to, width);
  return uprightGroove(outline.map(flipped), flipped(from), flipped(to), height).map(flipped);
}

function uprightGroove(outline: readonly Point[], from: Point, to: Point, pitch: number): Point[] {
  const { x: left, y: bottom, width, height } = boxAround(outline);
  const [right, top] = [left + width, bottom + height];
  const covered = Math.min(Math.max(from.y, to.y), top) - Math.max(Math.min(from.y, to.y), bottom);
  if (covered < height / 2) return [];
  const middle = bottom + height / 2;
  const at = from.x + ((to.x - from.x) * (middle - from.y)) / (to.y - from.y);
  if (at < left || at > right) return [];
  const first = Math.ceil(left / pitch + 0.5);
  const last = Math.floor(right / pitch - 0.5);
  if (first > last) return [];
  const x = pitch * clamp(Math.round(at / pitch), first, last);
  return [
    { x, y: bottom - 1 },
    { x, y: top + 1 },
  ];
}
