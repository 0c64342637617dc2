import {
  areaOf,
  between,
  cross,
  distance,
  distanceToOutline,
  dot,
  insidePolygon,
  length,
  minus,
  type Point,
  plus,
  times,
} from '../../stage';

/** A corner of an outline. */
export interface Corner extends Point {
  /** The edge from here to the next corner was left by a knife. */
  cut?: boolean;
}

/** The edges that knives have left. */
export const cutEdges = (outline: readonly Corner[]): [from: Point, to: Point][] =>
  outline.flatMap((corner, i) => (corner.cut ? [[corner, outline[(i + 1) % outline.length]]] : []));

/** How far from an outline a point lies: inside it more than 0, beside it less. */
export function depthIn(outline: readonly Point[], p: Point): number {
  const fromEdge = distanceToOutline(p, outline);
  return insidePolygon(p, outline) ? fromEdge : -fromEdge;
}

/** A knife keeps this far from corners, so that it always enters and leaves through an edge. */
const HAIR = 0.01;
/** Where an outline is thinner, a knife slips off. */
const THINNEST = 2.24;
/** A corner this close to where the knife went says nothing any more. */
const SAME = 2.24;
/** Nobody sees smaller pieces. */
const SMALLEST = 10;

interface Crossing extends Point {
  /** The edge begins at the corner of that number. */
  edge: number;
  /** How far along the stroke. */
  along: number;
}

/**
 * Cuts an outline along a stroke, wherever the stroke crosses it from edge to edge. Answers all
 * pieces, or none when nothing was cut.
 */
export function cutOutline(outline: readonly Corner[], from: Point, to: Point): Corner[][] {
  const reach = distance(from, to);
  if (reach === 0) return [];
  const crossings = crossingsOf(outline, from, times(minus(to, from), 1 / reach));
  /** Leads from each edge that is cut to where the outline goes on, across the cut. */
  const bridges = new Map<number, [Crossing, Crossing]>();
  // Along the endless line inside and outside take turns.
  for (let i = 0; i + 1 < crossings.length; i += 2) {
    const [enter, leave] = [crossings[i], crossings[i + 1]];
    if (enter.along < 0 || leave.along > reach || leave.along - enter.along < THINNEST) continue;
    bridges.set(enter.edge, [enter, leave]);
    bridges.set(leave.edge, [leave, enter]);
  }
  if (bridges.size === 0) return [];

  const pieces: Corner[][] = [];
  const left = new Set(outline.keys());
  for (const first of left) {
    const piece: Corner[] = [];
    for (let i = first; left.delete(i); i = (i + 1) % outline.length) {
      piece.push(outline[i]);
      const bridge = bridges.get(i);
      if (!bridge) continue;
      const [{ x, y }, end] = bridge;
      i = end.edge;
      piece.push({ x, y, cut: true }, { x: end.x, y: end.y, cut: outline[i].cut });
    }
    pieces.push(withoutIdleCorners(piece, [...bridges.values()].flat()));
  }
  const seen = pieces.filter((piece) => areaOf(piece) > SMALLEST);
  return seen.length > 1 ? seen : [];
}

/** Where the endless line through a point crosses the outline, in the order along the line. */
function crossingsOf(outline: readonly Point[], from: Point, way: Point): Crossing[] {
  const beside = outline.map((corner) => cross(way, minus(corner, from)));
  let shift = 0;
  while (beside.some((side) => Math.abs(side - shift) < HAIR)) shift += 2 * HAIR;
  const start = plus(from, times({ x: -way.y, y: way.x }, shift));
  const crossings = outline.flatMap((corner, edge): Crossing[] => {
    const next = (edge + 1) % outline.length;
    const [a, b] = [beside[edge] - shift, beside[next] - shift];
    if (a > 0 === b > 0) return [];
    const point = between(corner, outline[next], a / (a - b));
    return [{ ...point, edge, along: dot(minus(point, start), way) }];
  });
  return crossings.sort((a, b) => a.along - b.along);
}

/** Many cuts would leave ever more corners. One goes when the outline doesn't cross itself without it. */
function withoutIdleCorners(piece: Corner[], cuts: readonly Point[]): Corner[] {
  const isCut = (p: Point) => cuts.some((cut) => cut.x === p.x && cut.y === p.y);
  const kept = [...piece];
  for (const corner of piece) {
    if (kept.length === 3) break;
    const i = kept.indexOf(corner);
    const before = kept.at(i - 1) as Corner;
    const next = kept[(i + 1) % kept.length];
    const neighbour = [before, next].find(isCut);
    if (!neighbour || isCut(corner) || length(minus(corner, neighbour)) > SAME) continue;
    const triangle = [before, corner, next];
    const isFree = kept.every((p) => triangle.includes(p) || !insidePolygon(p, triangle));
    if (isFree) kept.splice(i, 1);
  }
  return kept;
}
