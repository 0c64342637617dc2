import { boxAround, type Point } from '../../stage';

/** Run through the middle of the whole thing, and in both ways as far apart as squares are large. */
export interface Grooves {
  width: number;
  height: number;
}

/** A knife that stays so near to a groove slips into it; as a share of a square. */
const NEAR = 0.3;

const flipped = ({ x, y }: Point): Point => ({ x: y, y: x });

/** Where a stroke over a rectangular piece goes: along the groove beside it, or as it was drawn. */
export function alongGroove(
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
  const x = pitch * Math.round((from.x + to.x) / 2 / pitch);
  const isNear = [from, to].every((end) => Math.abs(end.x - x) < NEAR * pitch);
  const { x: left, width } = boxAround(outline);
  // The edge of a piece is no groove.
  const isInside = x > left + pitch / 2 && x < left + width - pitch / 2;
  return isNear && isInside ? [from, to].map(({ y }) => ({ x, y })) : [from, to];
}
