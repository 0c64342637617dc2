import { isSimple, makeCCW, type Polygon, quickDecomp } from 'poly-decomp-es';
import {
  distance,
  distanceToSegment,
  dot,
  minus,
  type Point,
  plus,
  polygonArea,
  times,
} from '../geometry';
import { type ColliderShape, type Outline, outlineOf } from '../overlap/shape';

/** Corners closer together than this (px) are one for the library. */
const SAME = 0.1;
/** An outline with less (px²) has none. */
const LEAST_AREA = 0.5;
const MOST_CORNERS = 8;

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
  return corners.length < 3 || Math.abs(polygonArea(corners)) < LEAST_AREA;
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

/**
 * A drawn line: a thin four-cornered piece for each stretch, joined without gaps, and discs for
 * its ends and sharp corners. So it has weight, turns, and may cross itself.
 */
function linePieces(stroke: readonly Point[], half: number): Outline[] {
  const points = withoutRepeats(simplified(withoutRepeats(stroke), half / 8));
  if (points.length < 2) throw new Error('a line needs two different points');
  const lengths = points.slice(1).map((p, i) => distance(p, points[i]));
  const ways = lengths.map((far, i) => times(minus(points[i + 1], points[i]), 1 / far));
  const side = (way: Point): Point => ({ x: -way.y * half, y: way.x * half });
  const discs: Outline[] = [];
  /** From a point of the stroke to its left border, shared by both stretches where it bends. */
  const borders = points.map((p, i): [before: Point, after: Point] => {
    const before = ways[i - 1] ?? ways[i];
    const after = ways[i] ?? before;
    const bend = dot(before, after);
    const shortest = Math.min(lengths[i - 1] ?? 0, lengths[i] ?? 0);
    if (bend > 0.5 && shortest > 1.2 * half) {
      const shared = times(plus(side(before), side(after)), 1 / (1 + bend));
      return [shared, shared];
    }
    discs.push({ points: [p], radius: half });
    return [side(before), side(after)];
  });
  const stretches = ways.map((_, i) => {
    const [from, to] = [points[i], points[i + 1]];
    const [start, end] = [borders[i][1], borders[i + 1][0]];
    return sharp([minus(from, start), minus(to, end), plus(to, end), plus(from, start)]);
  });
  return [...stretches, ...discs];
}
