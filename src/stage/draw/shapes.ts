import type { Shape, Stroke } from '../drawing';
import type { Box, Point } from '../geometry';
import { addStroke, arcPoints, dashes } from './stroke';
import type { Triangles } from './triangles';

/** Shapes of one colour that follow each other. */
export interface Layer {
  color: number;
  alpha: number;
  triangles: Triangles;
}

/** Cuts an outline with dents into triangles; answers the numbers of their corners. */
type Cutter = (places: number[]) => number[];

/** What shapes look like, from the lowest layer to the topmost; `sheet` gives each an empty figure. */
export function layersOf(
  shapes: readonly Shape[],
  cut: Cutter,
  sheet: (layer: number) => Triangles,
): Layer[] {
  const layers: Layer[] = [];
  const on = (color: number, alpha: number): Triangles => {
    const top = layers.at(-1);
    if (top?.color === color && top.alpha === alpha) return top.triangles;
    const triangles = sheet(layers.length);
    layers.push({ color, alpha, triangles });
    return triangles;
  };
  for (const shape of shapes) {
    const { fill, stroke, alpha = 1 } = shape;
    const { points, closed, isRound } = moved(outlineOf(shape), shape.shift);
    if (fill !== undefined && points.length > 2) {
      if (isRound) on(fill, alpha).convex(points);
      else fillAny(on(fill, alpha), points, cut);
    }
    if (stroke) addLine(on(stroke.color, alpha), { points, closed }, stroke);
  }
  return layers;
}

interface Outline {
  points: readonly Point[];
  closed: boolean;
  /** Has no dents. */
  isRound?: boolean;
}

function outlineOf(shape: Shape): Outline {
  if ('line' in shape) return { points: shape.line, closed: shape.closed ?? false };
  if ('polygon' in shape) return { points: shape.polygon, closed: true };
  if ('circle' in shape) {
    const points = arcPoints(shape.circle, shape.radius, 0, 360).slice(1);
    return { points, closed: true, isRound: true };
  }
  if ('box' in shape) {
    return { points: boxPoints(shape.box, shape.corner ?? 0), closed: true, isRound: true };
  }
  return { points: arcPoints(shape.arc, shape.radius, shape.from, shape.to), closed: false };
}

function boxPoints({ x, y, width, height }: Box, corner: number): Point[] {
  const radius = Math.min(corner, width / 2, height / 2);
  const right = x + width;
  const top = y + height;
  if (radius <= 0) {
    return [
      { x, y },
      { x: right, y },
      { x: right, y: top },
      { x, y: top },
    ];
  }
  return [
    ...arcPoints({ x: x + radius, y: y + radius }, radius, 180, 270),
    ...arcPoints({ x: right - radius, y: y + radius }, radius, 270, 360),
    ...arcPoints({ x: right - radius, y: top - radius }, radius, 0, 90),
    ...arcPoints({ x: x + radius, y: top - radius }, radius, 90, 180),
  ];
}

function moved(outline: Outline, shift?: Point): Outline {
  if (!shift) return outline;
  return {
    ...outline,
    points: outline.points.map((p) => ({ x: p.x + shift.x, y: p.y + shift.y })),
  };
}

function fillAny(triangles: Triangles, points: readonly Point[], cut: Cutter): void {
  const first = triangles.size;
  for (const { x, y } of points) triangles.point(x, y);
  const corners = cut(points.flatMap(({ x, y }) => [x, y]));
  for (let i = 0; i < corners.length; i += 3)
    triangles.triangle(first + corners[i], first + corners[i + 1], first + corners[i + 2]);
}

function addLine(triangles: Triangles, { points, closed }: Outline, { width, dash }: Stroke): void {
  if (dash) {
    const way = closed ? [...points, points[0]] : points;
    for (const piece of dashes(way, dash)) addStroke(triangles, piece, width);
  } else {
    addStroke(triangles, points, width, closed);
  }
}
