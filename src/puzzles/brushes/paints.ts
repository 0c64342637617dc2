import { colours } from '../../framework/parts';
import { block } from '../../kit/block';
import { type Shape, turned } from '../../stage';

interface Paint {
  fill: number;
  light: number;
  /** Nobody has to tell paints by their colour alone. */
  sign: (size: number) => Shape;
}

/** A regular shape with so many corners. */
const corners =
  (count: number, turn: number) =>
  (size: number): Shape => ({
    polygon: Array.from({ length: count }, (_, i) =>
      turned({ x: size, y: 0 }, turn + (360 * i) / count),
    ),
    fill: colours.white,
  });

const disc = (size: number): Shape => ({
  circle: { x: 0, y: 0 },
  radius: size * 0.8,
  fill: colours.white,
});

const ring = (size: number): Shape => ({
  circle: { x: 0, y: 0 },
  radius: size * 0.65,
  stroke: { color: colours.white, width: size * 0.45 },
});

const bar = (size: number): Shape => block(0, 0, size * 2, size * 0.6, colours.white, size * 0.3);

export const paints: Readonly<Record<string, Paint>> = {
  R: { fill: 0xf4566f, light: 0xff8b98, sign: disc },
  O: { fill: 0xff9a2e, light: 0xffc163, sign: corners(3, 90) },
  Y: { fill: 0xffd23a, light: 0xffed9a, sign: corners(3, 270) },
  G: { fill: 0x55c455, light: 0x93e07b, sign: corners(4, 45) },
  B: { fill: 0x3f7df0, light: 0x7fb0ff, sign: ring },
  C: { fill: 0x45cfe0, light: 0x9cf0f2, sign: bar },
  P: { fill: 0x9a5fe6, light: 0xc49bff, sign: corners(4, 0) },
};

/** A painted square with its sign, around a place. */
export function square(paint: string, size: number, { x = 0, y = 0 } = {}): Shape[] {
  const { fill, light, sign } = paints[paint];
  return [
    block(x, y, size, size, fill, size * 0.12),
    block(x - size * 0.11, y + size * 0.34, size * 0.5, size * 0.08, light, size * 0.04),
    { ...sign(size * 0.22), shift: { x, y }, alpha: 0.9 },
  ];
}
