import { colours } from '../../framework/parts';
import type { PictureName, Point } from '../../stage';

/** A ball of the field. */
export interface Ball extends Point {
  radius: number;
  color: number;
  /** Stripes before it mislead the eye. */
  stripes?: number;
}

/** Too small to be anything but a crumb, until the lens shows what it is. */
export interface Crumb extends Point {
  picture?: PictureName;
  /** It is a ball itself. */
  color?: number;
}

export interface Field {
  balls: readonly Ball[];
  crumbs: readonly Crumb[];
  /** Where the lens lies at first. */
  lens: Point;
}

const RED = 0xf0384f;

const rows = (radius: number, ...lines: (readonly [number, number, number][])[]): Ball[] =>
  lines.flat().map(([x, y, color]) => ({ x, y, color, radius }));

/**
 * Only one ball is red; the other red one is hardly to be seen. Who can't tell red from green tells
 * them all apart by their lightness.
 */
export const crumbs: Field = {
  balls: rows(
    62,
    [
      [-240, 330, 0x6ce5dd],
      [-60, 380, colours.orange],
      [140, 320, 0x8a4be0],
      [280, 400, 0xffd83a],
    ],
    [
      [-270, 120, 0xdb90aa],
      [-90, 190, 0x6770a8],
      [90, 120, 0xa23b18],
      [275, 190, 0xc5d87e],
    ],
    [
      [-230, -90, 0xb1adce],
      [-50, -30, RED],
      [130, -90, 0x43976d],
      [285, -30, 0x8fd0ff],
    ],
  ),
  crumbs: [
    { x: -165, y: 270, picture: 'things/snail' },
    { x: 45, y: 250, picture: 'things/flower' },
    { x: 215, y: 290, picture: 'things/candy' },
    { x: -185, y: 30, picture: 'things/duck' },
    { x: 205, y: 60, color: RED },
    { x: 20, y: 60, picture: 'things/shrimp' },
    { x: -140, y: -160, picture: 'things/star' },
  ],
  lens: { x: 20, y: -272 },
};

const TAN = 0xf0a75a;
const GREEN = 0x1f9d55;
const PURPLE = 0x8a3fe0;

/** The ball above has a twin below, and the stripes make other ones look like it. */
export const stripes: Field = {
  balls: [
    { x: 160, y: 350, radius: 88, color: TAN, stripes: GREEN },
    ...[
      [0xa28d4e, GREEN],
      [0xff8f9a, PURPLE],
      [0xf4ec9b, GREEN],
      [0xeb5b29, PURPLE],
      [0xbff423, GREEN],
      [TAN, PURPLE],
      [0xf5c6a0, GREEN],
      [0xd98fd8, PURPLE],
      [0xb59974, GREEN],
    ].map(([color, ink], i) => ({
      x: ((i % 3) - 1) * 220,
      y: 120 - Math.floor(i / 3) * 185,
      radius: 80,
      color,
      stripes: ink,
    })),
  ],
  crumbs: [],
  lens: { x: -170, y: 372 },
};

/** All places where something can be picked: balls first, then crumbs. */
export const spotsIn = ({ balls, crumbs }: Field): readonly (Ball | Crumb)[] => [
  ...balls,
  ...crumbs,
];

/** The only two balls of one colour, by their numbers among the spots. */
export function twinsIn(field: Field): number[] {
  const spots = spotsIn(field);
  return spots.flatMap(({ color }, i) =>
    color !== undefined && spots.some((other, j) => i !== j && other.color === color) ? [i] : [],
  );
}
