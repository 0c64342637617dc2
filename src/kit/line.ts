import type { Point, Shape } from '../stage';

/** A line's colour and that of the light on it. */
export type Ink = readonly [body: number, light: number];

export interface InkedLine {
  points: Point[];
  ink: Ink;
}

export const violetInk: Ink = [0x7a3ff2, 0xb894ff];
export const refusedInk: Ink = [0x9c90ae, 0x9c90ae];

/**
 * A glossy line with a white edge. All three strokes share the list of points, so a growing line
 * needs only `changed()`.
 */
export function glossyLine(
  points: Point[],
  [body, light]: Ink,
  [edge, middle, streak]: readonly [number, number, number],
): [Shape, Shape, Shape] {
  return [
    { line: points, stroke: { color: 0xffffff, width: edge } },
    { line: points, stroke: { color: body, width: middle } },
    { line: points, stroke: { color: light, width: streak }, shift: { x: -2, y: 3 } },
  ];
}

/** What the player draws, on the fly and once it is a body. */
export const drawnLine = (points: Point[], refused = false): Shape[] =>
  glossyLine(points, refused ? refusedInk : violetInk, [22, 14, 4]);

/** A twisted rope; `gap` is from strand to strand. */
export const ropeShapes = (line: Point[], { width = 12, gap = 14 } = {}): Shape[] => [
  { line, stroke: { color: 0xa5633a, width } },
  { line, stroke: { color: 0xe0a36c, width: Math.round(width * 0.35), dash: [8, gap] } },
];
