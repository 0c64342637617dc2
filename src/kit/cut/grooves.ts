import { boxAround, type Point } from '../../stage';

/** Run through the middle of the whole thing, and in both ways as far apart as squares are large. */
export interface Grooves {
  width: number;
  height: number;
}

/**
 * The groove of a rectangular piece that is nearest to a stroke across it; a stroke over half of the
 * piece cracks all of it. Null when nothing breaks.
 */
export function grooveNear(
  outline: readonly Point[],
  from: Point,
  to: Point,
  { width, height }: Grooves,
): [from: Point, to: Point] | null {
  const isUpright = Math.abs(to.y - from.y) > Math.abs(to.x - from.x);
  const box = boxAround(outline);
  const across = { from: box.x, size: box.width };
  const along = { from: box.y, size: box.height };
  if (isUpright) {
    const groove = nearest(across, along, [from.x, from.y], [to.x, to.y], width);
    if (groove === null) return null;
    return [
      { x: groove, y: box.y - 1 },
      { x: groove, y: box.y + box.height + 1 },
    ];
  }
  const groove = nearest(along, across, [from.y, from.x], [to.y, to.x], height);
  if (groove === null) return null;
  return [
    { x: box.x - 1, y: groove },
    { x: box.x + box.width + 1, y: groove },
  ];
}

interface Range {
  from: number;
  size: number;
}

/** All places are given across the grooves, then along them. */
function nearest(
  across: Range,
  along: Range,
  [a, start]: readonly [number, number],
  [b, end]: readonly [number, number],
  pitch: number,
): number | null {
  const covered =
    Math.min(Math.max(start, end), along.from + along.size) -
    Math.max(Math.min(start, end), along.from);
  if (covered < along.size / 2) return null;
  const middle = along.from + along.size / 2;
  const at = a + ((b - a) * (middle - start)) / (end - start);
  if (at < across.from || at > across.from + across.size) return null;
  const first = Math.ceil(across.from / pitch + 0.5);
  const last = Math.floor((across.from + across.size) / pitch - 0.5);
  return first > last ? null : pitch * Math.min(Math.max(Math.round(at / pitch), first), last);
}
