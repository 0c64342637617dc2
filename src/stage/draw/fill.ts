import { distance, type Point, polygonArea } from '../geometry';
import type { Triangles } from './triangles';

/** Cuts an outline with dents into triangles; answers the numbers of their corners. */
export type Cutter = (places: number[]) => number[];

/** Fills an outline whose edge fades over `blur` to both sides. Without a cutter it has no dents. */
export function addFill(
  triangles: Triangles,
  outline: readonly Point[],
  blur: number,
  cut?: Cutter,
): void {
  const points = outline.filter((p, i) => distance(p, outline.at(i - 1) ?? p) > 0.01);
  if (points.length < 3) return;
  const reach = polygonArea(points) > 0 ? blur : -blur;
  const rim = points.map((p, i) => {
    const way = wayOut(points.at(i - 1) ?? p, p, points[(i + 1) % points.length]);
    const [x, y] = [way.x * reach, way.y * reach];
    return triangles.rim(p.x - x, p.y - y, p.x + x, p.y + y);
  });
  for (const [i, corner] of rim.entries()) triangles.soften(corner, rim[(i + 1) % rim.length]);
  if (!cut) {
    triangles.fan(rim[0], rim.slice(1));
    return;
  }
  const corners = cut(points.flatMap(({ x, y }) => [x, y]));
  for (let i = 0; i < corners.length; i += 3)
    triangles.triangle(rim[corners[i]], rim[corners[i + 1]], rim[corners[i + 2]]);
}

/** From a corner of a counter-clockwise outline, so far that both edges move out by 1. */
function wayOut(before: Point, p: Point, after: Point): Point {
  const [a, b] = [distance(before, p), distance(p, after)];
  const first = { x: (p.y - before.y) / a, y: (before.x - p.x) / a };
  const second = { x: (after.y - p.y) / b, y: (p.x - after.x) / b };
  // A needle's tip would fade too far away.
  const turn = Math.max(0.3, 1 + first.x * second.x + first.y * second.y);
  return { x: (first.x + second.x) / turn, y: (first.y + second.y) / turn };
}
