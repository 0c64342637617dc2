import { between, distance, type Point } from '../geometry';
import type { Triangles } from './triangles';

/** How far a drawn curve may lie inside the true one, in design units. */
const FLAW = 0.08;
/** Points closer than this are one. */
const SAME = 0.01;

/** Into how many straight pieces an arc is cut; the angle is in radians. */
const piecesOfArc = (radius: number, angle: number): number => {
  const widest = 2 * Math.acos(1 - Math.min(0.5, FLAW / radius));
  return Math.max(1, Math.ceil(Math.abs(angle) / widest - 0.01));
};

/** Points on a circle's rim, counter-clockwise from +x; degrees. */
export function arcPoints(middle: Point, radius: number, from: number, to: number): Point[] {
  const radians = Math.PI / 180;
  const count = piecesOfArc(radius, (to - from) * radians);
  return Array.from({ length: count + 1 }, (_, i) => {
    const angle = (from + ((to - from) * i) / count) * radians;
    return { x: middle.x + radius * Math.cos(angle), y: middle.y + radius * Math.sin(angle) };
  });
}

/** A straight piece of a line, with its direction as a way of length 1. */
interface Piece {
  length: number;
  x: number;
  y: number;
}

/**
 * Draws lines with round ends and joins. The pieces of a line are cut where they meet, so that a line
 * that fades shows no seams; only sharp turns between short pieces overlap.
 *
 * Its edges fade over `blur` to both sides. A growing line is drawn anew in every frame, so all this
 * leaves no garbage.
 */
class Pen {
  /** Where the piece being drawn begins, on its left and its right side. */
  private left = 0;
  private right = 0;
  private before: Piece = { length: 0, x: 0, y: 0 };
  private now: Piece = { length: 0, x: 0, y: 0 };

  /** Of the solid part, and how much larger that of the faded edge is. */
  private readonly radius: number;
  private readonly growth: number;

  constructor(
    private triangles: Triangles,
    radius: number,
    blur: number,
  ) {
    this.radius = Math.max(radius - blur, radius / 4);
    this.growth = (radius + blur) / this.radius;
  }

  draw(line: readonly Point[], isRing: boolean): void {
    let at = line[0];
    let begun = false;
    for (const next of line) {
      if (Math.abs(next.x - at.x) + Math.abs(next.y - at.y) < SAME) continue;
      this.look(at, next);
      if (begun) this.join(at);
      else this.begin(at, isRing);
      begun = true;
      at = next;
    }
    if (begun) this.end(at, isRing);
    else this.fan(this.triangles.point(at.x, at.y), at, 0, 2 * Math.PI);
  }

  private look(from: Point, to: Point): void {
    const { before, now } = this;
    this.before = now;
    this.now = before;
    before.length = Math.hypot(to.x - from.x, to.y - from.y);
    before.x = (to.x - from.x) / before.length;
    before.y = (to.y - from.y) / before.length;
  }

  private begin(p: Point, isRing: boolean): void {
    this.left = this.side(p, this.now, 1);
    this.right = this.side(p, this.now, -1);
    if (!isRing) this.cap(p, 1);
  }

  private end(p: Point, isRing: boolean): void {
    this.finish(this.side(p, this.now, 1), this.side(p, this.now, -1));
    if (!isRing) this.cap(p, -1);
  }

  private finish(left: number, right: number): void {
    const { triangles } = this;
    triangles.quad(this.left, this.right, right, left);
    triangles.soften(this.left, left);
    triangles.soften(this.right, right);
  }

  /** The half disc behind a line's beginning (1) or before its end (-1). */
  private cap(p: Point, way: 1 | -1): void {
    const left = Math.atan2(this.now.x, -this.now.y);
    this.fan(this.triangles.point(p.x, p.y), p, left, left + way * Math.PI);
  }

  /** Ends the piece before the point and begins the next one. */
  private join(p: Point): void {
    const { before, now, radius, triangles } = this;
    const turn = before.x * now.y - before.y * now.x;
    const angle = Math.atan2(turn, before.x * now.x + before.y * now.y);
    // The inner side is the left one where the line turns left.
    const inner = turn > 0 ? 1 : -1;
    const cut = radius * Math.tan(Math.abs(angle) / 2);
    const isShared = 2 * cut < Math.min(before.length, now.length);
    const middle = isShared ? this.side(p, now, inner, cut) : triangles.point(p.x, p.y);
    const innerEnd = isShared ? middle : this.side(p, before, inner);
    const innerStart = isShared ? middle : this.side(p, now, inner);
    const from = Math.atan2(-inner * before.x, inner * before.y);
    const outerEnd = this.fan(middle, p, from, from + angle);
    const outerStart = triangles.size - 2;
    if (inner > 0) {
      this.finish(innerEnd, outerEnd);
      this.left = innerStart;
      this.right = outerStart;
    } else {
      this.finish(outerEnd, innerEnd);
      this.left = outerStart;
      this.right = innerStart;
    }
  }

  /** The corner beside a point, on the left (1) or the right (-1), moved forward by `ahead`. */
  private side(p: Point, { x, y }: Piece, side: 1 | -1, ahead = 0): number {
    const out = side * this.radius;
    return this.rim(p, ahead * x - out * y, ahead * y + out * x);
  }

  /** Fills the space between a corner and an arc around a point; answers the arc's first corner. */
  private fan(corner: number, p: Point, from: number, to: number): number {
    const { triangles } = this;
    const count = piecesOfArc(this.radius, to - from);
    const first = this.onArc(p, from);
    for (let i = 1, last = first; i <= count; i++) {
      const next = this.onArc(p, from + ((to - from) * i) / count);
      triangles.triangle(corner, last, next);
      triangles.soften(last, next);
      last = next;
    }
    return first;
  }

  private onArc(p: Point, angle: number): number {
    return this.rim(p, Math.cos(angle) * this.radius, Math.sin(angle) * this.radius);
  }

  /** A corner of the line's edge, that far from a point of the line. */
  private rim({ x, y }: Point, dx: number, dy: number): number {
    const { triangles, growth } = this;
    return triangles.rim(x + dx, y + dy, x + dx * growth, y + dy * growth);
  }
}

/** Adds a line; a closed one returns to its first point. */
export function addStroke(
  triangles: Triangles,
  line: readonly Point[],
  { width, blur, closed = false }: { width: number; blur: number; closed?: boolean },
): void {
  if (line.length === 0) return;
  const pen = new Pen(triangles, width / 2, blur);
  const last = line[line.length - 1];
  if (!closed || line.length < 3) pen.draw(line, false);
  else if (distance(last, line[0]) < SAME)
    addStroke(triangles, line.slice(0, -1), { width, blur, closed });
  else {
    // A ring begins and ends in the middle of a piece, where nothing has to be joined.
    const seam = between(last, line[0], 0.5);
    pen.draw([seam, ...line, seam], true);
  }
}

/** Cuts a line into the dashes that are seen. */
export function dashes(line: readonly Point[], [dash, gap]: readonly [number, number]): Point[][] {
  const seen: Point[][] = [];
  let open: Point[] | null = line.length > 0 ? [line[0]] : null;
  let left = dash;
  for (let i = 1; i < line.length; i++) {
    const from = line[i - 1];
    const length = Math.hypot(line[i].x - from.x, line[i].y - from.y);
    let done = 0;
    while (length - done > left) {
      done += left;
      const cut = between(from, line[i], done / length);
      if (open) seen.push([...open, cut]);
      open = open ? null : [cut];
      left = open ? dash : gap;
    }
    left -= length - done;
    open?.push(line[i]);
  }
  return open ? [...seen, open] : seen;
}
