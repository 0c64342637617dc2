export interface Point {
  x: number;
  y: number;
}

/** An upright rectangle; x and y are its lower left corner. */
export interface Box extends Point {
  width: number;
  height: number;
}

export const clamp = (value: number, least: number, most: number): number =>
  Math.min(most, Math.max(least, value));

export const plus = (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y });
export const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });
export const times = (a: Point, factor: number): Point => ({ x: a.x * factor, y: a.y * factor });
export const dot = (a: Point, b: Point): number => a.x * b.x + a.y * b.y;
export const cross = (a: Point, b: Point): number => a.x * b.y - a.y * b.x;
export const length = (a: Point): number => Math.hypot(a.x, a.y);
export const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);
/** The same way, 1 long; none stays none. */
export const unit = (way: Point): Point => times(way, 1 / (length(way) || 1));
export const between = (a: Point, b: Point, share: number): Point => ({
  x: a.x + (b.x - a.x) * share,
  y: a.y + (b.y - a.y) * share,
});

/** The point turned counter-clockwise around (0, 0). */
export function turned(a: Point, degrees: number): Point {
  const radians = (degrees * Math.PI) / 180;
  const cos = Math.cos(radians);
  const sin = Math.sin(radians);
  return { x: a.x * cos - a.y * sin, y: a.x * sin + a.y * cos };
}

/** Direction from a to b in degrees, counter-clockwise from +x, in (-180, 180]. */
export const direction = (a: Point, b: Point): number =>
  (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;

/** As far a turn the shorter way round: from -180 to 180 degrees. */
export const shortWay = (angle: number): number => ((((angle + 180) % 360) + 360) % 360) - 180;

export const lengthOf = (line: readonly Point[]): number =>
  line.slice(1).reduce((sum, point, i) => sum + distance(line[i], point), 0);

/** Boxes that only touch overlap too. */
export const boxesOverlap = (a: Box, b: Box): boolean =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;

export const boxHolds = (box: Box, p: Point): boolean =>
  p.x >= box.x && p.x <= box.x + box.width && p.y >= box.y && p.y <= box.y + box.height;

/** How far a point is from a box, 0 inside. */
export const distanceToBox = (p: Point, { x, y, width, height }: Box): number =>
  distance(p, { x: clamp(p.x, x, x + width), y: clamp(p.y, y, y + height) });

export function boxAround(points: readonly Point[]): Box {
  const xs = points.map((p) => p.x);
  const ys = points.map((p) => p.y);
  const x = Math.min(...xs);
  const y = Math.min(...ys);
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

/** Counter-clockwise, from the lower left one on. */
export const cornersOf = ({ x, y, width, height }: Box): Point[] => [
  { x, y },
  { x: x + width, y },
  { x: x + width, y: y + height },
  { x, y: y + height },
];

/** Even-odd rule, so also for concave outlines. */
export function insidePolygon(p: Point, outline: readonly Point[]): boolean {
  let inside = false;
  for (let i = 0, j = outline.length - 1; i < outline.length; j = i++) {
    const a = outline[i];
    const b = outline[j];
    if (a.y > p.y !== b.y > p.y && p.x < ((b.x - a.x) * (p.y - a.y)) / (b.y - a.y) + a.x)
      inside = !inside;
  }
  return inside;
}

export function distanceToSegment(p: Point, a: Point, b: Point): number {
  const way = minus(b, a);
  const square = dot(way, way);
  const share = square === 0 ? 0 : Math.min(1, Math.max(0, dot(minus(p, a), way) / square));
  return distance(p, between(a, b, share));
}

/** How far a point is from an outline, from within or without. */
export const distanceToOutline = (p: Point, outline: readonly Point[]): number =>
  Math.min(
    ...outline.map((corner, i) => distanceToSegment(p, corner, outline[(i + 1) % outline.length])),
  );

/** Where two segments cross; parallel ones never do. */
export function segmentsCross(a: Point, b: Point, c: Point, d: Point): Point | null {
  const first = minus(b, a);
  const second = minus(d, c);
  const area = cross(first, second);
  if (area === 0) return null;
  const offset = minus(c, a);
  const t = cross(offset, second) / area;
  const u = cross(offset, first) / area;
  return t >= 0 && t <= 1 && u >= 0 && u <= 1 ? between(a, b, t) : null;
}

/** Signed: positive for outlines that run counter-clockwise. */
export function polygonArea(outline: readonly Point[]): number {
  let double = 0;
  for (let i = 0, j = outline.length - 1; i < outline.length; j = i++)
    double += cross(outline[j], outline[i]);
  return double / 2;
}

export const areaOf = (outline: readonly Point[]): number => Math.abs(polygonArea(outline));

/** A transform: x' = a x + c y + tx, y' = b x + d y + ty. */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

export const unmoved: Matrix = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };

export const apply = (m: Matrix, p: Point): Point => ({
  x: m.a * p.x + m.c * p.y + m.tx,
  y: m.b * p.x + m.d * p.y + m.ty,
});

/** First `inner`, then `outer`. */
export const chain = (outer: Matrix, inner: Matrix): Matrix => ({
  a: outer.a * inner.a + outer.c * inner.b,
  b: outer.b * inner.a + outer.d * inner.b,
  c: outer.a * inner.c + outer.c * inner.d,
  d: outer.b * inner.c + outer.d * inner.d,
  tx: outer.a * inner.tx + outer.c * inner.ty + outer.tx,
  ty: outer.b * inner.tx + outer.d * inner.ty + outer.ty,
});

/** Takes a point back through the transform; a flat one (scale 0) gives its origin. */
export function undo(m: Matrix, p: Point): Point {
  const area = m.a * m.d - m.b * m.c;
  if (area === 0) return { x: 0, y: 0 };
  const x = p.x - m.tx;
  const y = p.y - m.ty;
  return { x: (m.d * x - m.c * y) / area, y: (m.a * y - m.b * x) / area };
}
