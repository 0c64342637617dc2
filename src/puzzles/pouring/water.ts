import { waterIn } from '../../kit/liquid';
import type { Point, Shape } from '../../stage';

export interface Liquid {
  body: number;
  light: number;
}
export const WATER: Liquid = { body: 0x4db8f5, light: 0xd6f3ff };

/** How high so much water stands in an upright glass. */
export const surfaceOf = (outline: readonly Point[], area: number): number =>
  Math.max(...waterIn(outline, Math.max(area, 1), 0).map(({ y }) => y));

/** Water with a light surface. */
export function waterShapes(shape: readonly Point[], angle: number, liquid: Liquid): Shape[] {
  const radians = (angle * Math.PI) / 180;
  const heightOf = ({ x, y }: Point) => x * Math.sin(radians) + y * Math.cos(radians);
  const top = Math.max(...shape.map(heightOf));
  const surface = shape.filter((point) => heightOf(point) > top - 0.5);
  const body: Shape = { polygon: shape, fill: liquid.body, alpha: 0.92 };
  if (surface.length < 2) return [body];
  return [body, { line: surface, stroke: { color: liquid.light, width: 7 } }];
}
