/*
 * Converts points and angles on their way to the library and back; only the way in checks its
 * numbers.
 */
import type { Point } from '../geometry';

/** The library works in metres and radians; levels never see them. */
export const PIXELS = 32;

const RADIANS = Math.PI / 180;

/**
 * NaN or an infinity throws here, before it can reach the library.
 */
function finite(value: number): number {
  if (!Number.isFinite(value)) throw new Error('physics needs real numbers');
  return value;
}

export const toMetres = (p: Point): Point => ({
  x: finite(p.x) / PIXELS,
  y: finite(p.y) / PIXELS,
});
export const toPixels = (p: Point): Point => ({ x: p.x * PIXELS, y: p.y * PIXELS });
export const toRadians = (degrees: number): number => finite(degrees) * RADIANS;
export const toDegrees = (radians: number): number => radians / RADIANS;
