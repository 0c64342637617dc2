import { Component } from '../component';
import {
  apply,
  type Box,
  boxAround,
  cornersOf,
  distanceToSegment,
  insidePolygon,
  type Matrix,
  type Point,
  segmentsCross,
  unmoved,
} from '../geometry';

/** What a collider covers, in its node's own space. */
export type ColliderShape =
  /** `at` is the middle, (0, 0) when left out. */
  | { box: { width: number; height: number }; at?: Point }
  /** A radius. */
  | { circle: number; at?: Point }
  /** May be concave. */
  | { polygon: readonly Point[] }
  /** A stroke with round ends, 14 wide when left out. */
  | { line: readonly Point[]; width?: number };

/** Corners and how far the shape reaches around them: a circle is one corner with a radius. */
export interface Outline {
  points: Point[];
  radius: number;
  /** A stroke: the last corner is not joined to the first. */
  open?: boolean;
}

const origin: Point = { x: 0, y: 0 };

export function outlineOf(shape: ColliderShape): Outline {
  if ('polygon' in shape) return { points: [...shape.polygon], radius: 0 };
  if ('line' in shape)
    return { points: [...shape.line], radius: (shape.width ?? 14) / 2, open: true };
  const { x, y } = shape.at ?? origin;
  if ('circle' in shape) return { points: [{ x, y }], radius: shape.circle };
  const { width, height } = shape.box;
  return {
    points: cornersOf({ x: x - width / 2, y: y - height / 2, width, height }),
    radius: 0,
  };
}

export const moved = (outline: Outline, matrix: Matrix): Outline => ({
  ...outline,
  points: outline.points.map((p) => apply(matrix, p)),
  radius: outline.radius * Math.sqrt(Math.abs(matrix.a * matrix.d - matrix.b * matrix.c)),
});

export function boxOf({ points, radius }: Outline): Box {
  const { x, y, width, height } = boxAround(points);
  return {
    x: x - radius,
    y: y - radius,
    width: width + 2 * radius,
    height: height + 2 * radius,
  };
}

function edges({ points, open }: Outline): [Point, Point][] {
  const ends = points.slice(1);
  if (!open || points.length === 1) ends.push(points[0]);
  return ends.map((end, i) => [points[i], end]);
}

const holds = (outer: Outline, inner: Outline): boolean =>
  !outer.open && insidePolygon(inner.points[0], outer.points);

/** Whether two outlines share a point. Such as only touch do. */
export function outlinesOverlap(a: Outline, b: Outline): boolean {
  if (holds(a, b) || holds(b, a)) return true;
  const reach = a.radius + b.radius;
  const others = edges(b);
  return edges(a).some(([from, to]) =>
    others.some(
      ([start, end]) =>
        segmentsCross(from, to, start, end) !== null ||
        (reach > 0 &&
          (distanceToSegment(from, start, end) <= reach ||
            distanceToSegment(to, start, end) <= reach ||
            distanceToSegment(start, from, to) <= reach ||
            distanceToSegment(end, from, to) <= reach)),
    ),
  );
}

export interface ShapedProps {
  /** The node's rectangle when left out. */
  shape?: ColliderShape;
  /** What levels tell colliders apart by; 0 when left out. */
  tag?: number;
}

/** What the colliders of both systems have in common: overlaps and physics. */
export abstract class Shaped<Given extends ShapedProps> extends Component<Given> {
  get tag(): number {
    return this.given.tag ?? 0;
  }
  set tag(tag: number) {
    this.given.tag = tag;
  }

  get shape(): ColliderShape | undefined {
    return this.given.shape;
  }
  set shape(shape: ColliderShape | undefined) {
    this.given.shape = shape;
  }

  /** In the scene, and its node is not about to go. */
  get counts(): boolean {
    return this.isRunning && this.isValid;
  }

  outlineIn(matrix: Matrix): Outline {
    const { shape } = this.given;
    const own = shape ? outlineOf(shape) : { points: cornersOf(this.node.ownBox), radius: 0 };
    return moved(own, matrix);
  }

  /** The corners in the node's own space: of a circle its middle, of a line its stroke. */
  get outline(): Point[] {
    return this.outlineIn(unmoved).points;
  }
  /** The same in the world, as the node stands now. */
  get worldOutline(): Point[] {
    return this.outlineIn(this.node.worldMatrix).points;
  }
  get worldBox(): Box {
    return boxOf(this.outlineIn(this.node.worldMatrix));
  }
}
