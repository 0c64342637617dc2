import { isSimple, makeCCW, type Polygon, quickDecomp } from 'poly-decomp-es';
import {
  areaOf,
  between,
  distance,
  distanceToSegment,
  dot,
  minus,
  type Point,
  plus,
  times,
} from '../geometry';
import { type ColliderShape, type Outline, outlineOf } from '../overlap/shape';

/** Corners closer together than this (px) are one for the library. */
const SAME = 0.1;
/** An outline with less (px²) has none. */
const LEAST_AREA = 0.5;
const MOST_CORNERS = 8;
/** A line of more stretches is built a little less exactly: what touches it costs time for each. */
const MOST_STRETCHES = 60;

/** What the library can move: convex polygons and circles. Throws when it refuses a shape. */
export function piecesOf(shape: ColliderShape): Outline[] {
  if ('line' in shape) return linePieces(shape.line, (shape.width ?? 14) / 2);
  const outline = outlineOf(shape);
  if (!('circle' in shape)) return convexPieces(outline.points).map(sharp);
  if (!(shape.circle > 0)) throw new Error('the circle has no radius');
  return [outline];
}

const sharp = (points: Point[]): Outline => ({ points, radius: 0 });

const withoutRepeats = (points: readonly Point[]): Point[] =>
  points.filter((p, i) => i === 0 || distance(p, points[i - 1]) > SAME);

const cornersOf = (outline: readonly Point[]): Point[] => {
  const corners = withoutRepeats(outline);
  if (corners.length > 1 && distance(corners[0], corners[corners.length - 1]) <= SAME)
    corners.pop();
  return corners;
};

/** The library would turn a splinter into a large square without a word. */
export const isSplinter = (outline: readonly Point[]): boolean => {
  const corners = cornersOf(outline);
  return corners.length < 3 || areaOf(corners) < LEAST_AREA;
};

/** Two points are an outline that is still growing: no fault, but nothing to touch yet. */
function convexPieces(outline: readonly Point[]): Point[][] {
  const corners = cornersOf(outline);
  if (corners.length < 2) throw new Error('an outline needs two points or more');
  if (corners.length === 2) return [];
  const polygon: Polygon = corners.map(({ x, y }) => [x, y]);
  if (!isSimple(polygon)) throw new Error('the outline crosses itself');
  makeCCW(polygon);
  const pieces = quickDecomp(polygon)
    .map((piece) => piece.map(([x, y]) => ({ x, y })))
    .flatMap(small)
    .filter((piece) => !isSplinter(piece));
  if (pieces.length === 0) throw new Error('the outline has no area');
  return pieces;
}

/** The library takes few corners only. */
function small(piece: Point[]): Point[][] {
  if (piece.length <= MOST_CORNERS) return [piece];
  const half = piece.length >> 1;
  return [piece.slice(0, half + 1), [...piece.slice(half), piece[0]]].flatMap(small);
}

/** The stroke with fewer points that nowhere strays further than `most` from it. */
export function simplified(stroke: Point[], most: number): Point[] {
  if (stroke.length < 3) return stroke;
  const [first, last] = [stroke[0], stroke[stroke.length - 1]];
  let far = 0;
  let index = 0;
  stroke.forEach((p, i) => {
    const away = distanceToSegment(p, first, last);
    if (away <= far) return;
    far = away;
    index = i;
  });
  if (far <= most) return [first, last];
  const before = simplified(stroke.slice(0, index + 1), most);
  return [...before.slice(0, -1), ...simplified(stroke.slice(index), most)];
}

/** As exact as few stretches can be. */
function stretchesOf(stroke: readonly Point[], exactness: number): Point[] {
  const points = withoutRepeats(simplified(withoutRepeats(stroke), exactness));
  return points.length > MOST_STRETCHES + 1 ? stretchesOf(points, 1.4 * exactness) : points;
}

/** How far a stretch reaches beyond its end, as a share of half its width. Blunt ends can stand. */
const BLUNT = 0.8;

/** Turned by a quarter, counter-clockwise. */
const leftOf = ({ x, y }: Point): Point => ({ x: -y, y: x });

/**
 * A drawn line: a thin piece for each stretch. Two share their border where the line bends gently;
 * elsewhere their ends overlap. So it has weight, turns, and may cross itself.
 */
function linePieces(stroke: readonly Point[], half: number): Outline[] {
  const points = stretchesOf(stroke, half / 8);
  if (points.length < 2) throw new Error('a line needs two different points');
  const lengths = points.slice(1).map((p, i) => distance(p, points[i]));
  const ways = lengths.map((far, i) => times(minus(points[i + 1], points[i]), 1 / far));

  /** From a point to the left end of the border there. */
  const borders = points.map((_, i) => {
    const [before, after] = [ways[i - 1], ways[i]];
    if (!before || !after || Math.min(lengths[i - 1], lengths[i]) < 1.2 * half) return null;
    const bend = dot(before, after);
    return bend > 0.5 ? times(leftOf(plus(before, after)), half / (1 + bend)) : null;
  });
  /** The corners of a stretch at one of its ends, where `out` leads out of it. */
  const corners = (i: number, out: Point, border: Point | null): Point[] =>
    border
      ? [plus(points[i], border), minus(points[i], border)]
      : [1, -1].map((side) =>
          plus(points[i], times(plus(times(out, BLUNT), times(leftOf(out), side)), half)),
        );

  return seen(points, half).map((i) => {
    const [start, end] = [borders[i], borders[i + 1]];
    return sharp([
      ...corners(i, times(ways[i], -1), start && times(start, -1)),
      ...corners(i + 1, ways[i], end),
    ]);
  });
}

/** The stretches of a line, without those that a scribble hides below longer ones. */
function seen(points: readonly Point[], half: number): number[] {
  const shown: number[] = [];
  const isHidden = (p: Point) =>
    shown.some((i) => distanceToSegment(p, points[i], points[i + 1]) < 0.6 * half);
  const lengths = points.slice(1).map((p, i) => distance(p, points[i]));
  const byLength = [...lengths.keys()].sort((a, b) => lengths[b] - lengths[a]);
  for (const i of byLength) {
    const count = Math.ceil(lengths[i] / half);
    const places = Array.from({ length: count + 1 }, (_, n) =>
      between(points[i], points[i + 1], n / count),
    );
    if (!places.every(isHidden)) shown.push(i);
  }
  return shown.sort((a, b) => a - b);
}
