import type { Solution } from '../shell/solution';
import type { Point } from '../stage';

/** One line through these points. */
export const stroke = (...points: [x: number, y: number][]): Solution => [
  { draw: points.map(([x, y]) => ({ x, y })) },
];

/** Half an ellipse that stands on its two feet, from the left one on; with a negative width from the right one. */
export function arch({ x, y }: Point, halfWidth: number, height: number): Solution {
  const draw = Array.from({ length: 25 }, (_, i) => {
    const turn = (i / 24) * Math.PI;
    return { x: x - halfWidth * Math.cos(turn), y: y + height * Math.sin(turn) };
  });
  return [{ draw }];
}

/** Around a middle from an angle on, 0 being its right end: once, or as far as `turn` says. */
export const ellipse = (
  { x, y }: Point,
  halfWidth: number,
  halfHeight = halfWidth,
  from = -90,
  turn = 360,
): Point[] =>
  Array.from({ length: 33 }, (_, i) => {
    const angle = ((from + (i / 32) * turn) * Math.PI) / 180;
    return { x: x + halfWidth * Math.cos(angle), y: y + halfHeight * Math.sin(angle) };
  });

/** A closed circle, begun at its lowest point. */
export const ring = (middle: Point, radius: number): Solution => [
  { draw: ellipse(middle, radius) },
];

/** A box without a floor, as most people draw shelters: up, across and down. */
const hut = ({ x, y }: Point, halfWidth: number, height: number): Solution =>
  stroke(
    [x - halfWidth, y],
    [x - halfWidth, y + height],
    [x + halfWidth, y + height],
    [x + halfWidth, y],
  );

/** A tent. */
const tent = ({ x, y }: Point, halfWidth: number, height: number): Solution =>
  stroke([x - halfWidth, y], [x, y + height], [x + halfWidth, y]);

/** What people try first to protect somebody who stands there; some of it is a bad idea. */
export function shelters(feet: Point, widest = 170): Record<string, Solution> {
  const { x, y } = feet;
  const floor = { x, y: y + 6 };
  return {
    'low arch': arch(floor, 100, 190),
    'wide arch': arch(floor, widest, 260),
    hut: hut(floor, 95, 200),
    'high hut': hut(floor, 110, 270),
    tent: tent(floor, widest - 20, 270),
    roof: stroke([x - 130, y + 200], [x + 130, y + 200]),
    'roof in the air': stroke([x - 130, y + 240], [x + 130, y + 240]),
    ring: ring({ x, y: y + 118 }, 114),
  };
}
