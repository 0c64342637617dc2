import type { Point } from '../geometry';

/** How far a corner of a drawn curve may lie inside the true curve, in design units. */
const FLAW = 0.08;

/** The angle, in radians, that one straight piece of a curve of this radius may cover. */
const arcStep = (radius: number): number => 2 * Math.acos(1 - Math.min(0.5, FLAW / radius));

/** A flat figure made of triangles, as the graphics chip wants it. */
export class Triangles {
  /** x, y, x, y … */
  readonly places: number[] = [];
  /** Three for each triangle; they count places. */
  readonly corners: number[] = [];

  point(x: number, y: number): number {
    return this.places.push(x, y) / 2 - 1;
  }

  fan(middle: number, rim: readonly number[]): void {
    for (let i = 1; i < rim.length; i++) this.corners.push(middle, rim[i - 1], rim[i]);
  }

  quad(a: number, b: number, c: number, d: number): void {
    this.corners.push(a, b, c, a, c, d);
  }

  /** Fills an outline without dents. */
  convex(outline: readonly Point[]): void {
    const rim = outline.map(({ x, y }) => this.point(x, y));
    this.fan(rim[0], rim.slice(1));
  }

  /** A line with round ends and joins. */
  stroke(line: readonly Point[], width: number, closed = false): void {
    new Stroke(this, withoutRepeats(line, closed), width / 2, closed).draw();
  }
}

function withoutRepeats(line: readonly Point[], closed: boolean): Point[] {
  const isNew = (p: Point, last?: Point) =>
    !last || Math.abs(p.x - last.x) + Math.abs(p.y - last.y) > 0.01;
  const points: Point[] = [];
  for (const p of line) if (isNew(p, points[points.length - 1])) points.push(p);
  while (closed && points.length > 1 && !isNew(points[0], points[points.length - 1])) points.pop();
  return points;
}

interface Piece {
  length: number;
  /** Direction of the way, of length 1; the left side lies at (-y, x). */
  x: number;
  y: number;
}

/** Left and right corner where a piece begins or ends. */
type Edge = readonly [number, number];

/**
 * The pieces of a line are cut where they meet, so that they don't overlap and a line that fades
 * shows no seams. Only sharp turns between short pieces overlap.
 */
class Stroke {
  private pieces: Piece[] = [];

  constructor(
    private triangles: Triangles,
    private points: readonly Point[],
    private radius: number,
    private closed: boolean,
  ) {
    const last = points.length - (closed ? 0 : 1);
    for (let i = 0; i < last; i++)
      this.pieces.push(pieceBetween(points[i], points[(i + 1) % points.length]));
  }

  draw(): void {
    const { pieces, points, triangles } = this;
    if (points.length === 0) return;
    if (points.length === 1) {
      this.dot(points[0]);
      return;
    }
    const last = pieces[pieces.length - 1];
    const joint = this.closed ? this.joint(points[0], last, pieces[0]) : null;
    let begin = joint?.[1] ?? this.end(points[0], pieces[0], -1);
    for (let i = 1; i < pieces.length; i++) {
      const [end, next] = this.joint(points[i], pieces[i - 1], pieces[i]);
      triangles.quad(begin[0], begin[1], end[1], end[0]);
      begin = next;
    }
    const end = joint?.[0] ?? this.end(points[points.length - 1], last, 1);
    triangles.quad(begin[0], begin[1], end[1], end[0]);
  }

  private dot({ x, y }: Point): void {
    const middle = this.triangles.point(x, y);
    this.triangles.fan(middle, this.arc({ x, y }, 0, 2 * Math.PI));
  }

  /** The two corners of a free end with its half disc; `way` is 1 at the line's end, -1 at its start. */
  private end(p: Point, { x, y }: Piece, way: 1 | -1): Edge {
    const right = Math.atan2(-x, y);
    const rim = this.arc(p, right, right + way * Math.PI);
    this.triangles.fan(rim[0], rim.slice(1));
    return [rim[rim.length - 1], rim[0]];
  }

  /** Where the piece before the joint ends and the one after it begins. */
  private joint(p: Point, before: Piece, after: Piece): [Edge, Edge] {
    const { radius, triangles } = this;
    const turn = before.x * after.y - before.y * after.x;
    const along = before.x * after.x + before.y * after.y;
    // 1 where the line turns left: then the left side is the inner one.
    const side = turn > 0 ? 1 : -1;
    const angle = Math.atan2(turn, along);
    const inner = (piece: Piece, reach = 0) =>
      triangles.point(
        p.x - side * piece.y * radius + reach * piece.x,
        p.y + side * piece.x * radius + reach * piece.y,
      );
    const reach = radius * Math.tan(Math.abs(angle) / 2);
    const shared = 2 * reach < Math.min(before.length, after.length) ? inner(after, reach) : null;
    const middle = shared ?? triangles.point(p.x, p.y);
    const from = Math.atan2(-side * before.x, side * before.y);
    const rim = this.arc(p, from, from + angle);
    triangles.fan(middle, rim);
    const edge = (outer: number, piece: Piece): Edge => {
      const within = shared ?? inner(piece);
      return side > 0 ? [within, outer] : [outer, within];
    };
    return [edge(rim[0], before), edge(rim[rim.length - 1], after)];
  }

  private arc({ x, y }: Point, from: number, to: number): number[] {
    const { radius, triangles } = this;
    const count = Math.ceil(Math.abs(to - from) / arcStep(radius) - 0.01) || 1;
    return Array.from({ length: count + 1 }, (_, i) => {
      const angle = from + ((to - from) * i) / count;
      return triangles.point(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius);
    });
  }
}

function pieceBetween(a: Point, b: Point): Piece {
  const length = Math.hypot(b.x - a.x, b.y - a.y);
  return { length, x: (b.x - a.x) / length, y: (b.y - a.y) / length };
}

/** Points on a circle's rim, counter-clockwise from +x; degrees. */
export function arcPoints(middle: Point, radius: number, from: number, to: number): Point[] {
  const radians = Math.PI / 180;
  const count = Math.ceil((Math.abs(to - from) * radians) / arcStep(radius)) || 1;
  return Array.from({ length: count + 1 }, (_, i) => {
    const angle = (from + ((to - from) * i) / count) * radians;
    return { x: middle.x + radius * Math.cos(angle), y: middle.y + radius * Math.sin(angle) };
  });
}

/** Cuts a line into the dashes that are seen. */
export function dashes(line: readonly Point[], [dash, gap]: readonly [number, number]): Point[][] {
  const seen: Point[][] = [];
  let open: Point[] | null = line.length > 0 ? [line[0]] : null;
  let left = dash;
  for (let i = 1; i < line.length; i++) {
    const piece = pieceBetween(line[i - 1], line[i]);
    let done = 0;
    while (piece.length - done > left) {
      done += left;
      const cut = { x: line[i - 1].x + piece.x * done, y: line[i - 1].y + piece.y * done };
      if (open) seen.push([...open, cut]);
      open = open ? null : [cut];
      left = open ? dash : gap;
    }
    left -= piece.length - done;
    open?.push(line[i]);
  }
  return open ? [...seen, open] : seen;
}
