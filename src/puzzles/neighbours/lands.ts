import { distance, type Point, plus, times, turned } from '../../stage';

/** A piece of ground; who lives on two of them that have a corner in common are neighbours. */
export interface Plot {
  middle: Point;
  corners: readonly Point[];
  /** Around the middle, with its round sides. */
  outline: readonly Point[];
  /** There is no ground. */
  isSky?: boolean;
}

const at = (x: number, y: number): Point => ({ x, y });
const polar = (radius: number, angle: number): Point => turned(at(radius, 0), angle);

/** With straight sides; who lives there stands in its middle unless told otherwise. */
function plot(corners: Point[], middle?: Point): Plot {
  const sum = corners.reduce((all, { x, y }) => at(all.x + x, all.y + y), at(0, 0));
  return { middle: middle ?? times(sum, 1 / corners.length), corners, outline: corners };
}

const arc = (radius: number, from: number, to: number): Point[] =>
  Array.from({ length: 25 }, (_, i) => polar(radius, from + ((to - from) * i) / 24));

/** Part of a ring. */
function sector(inner: number, outer: number, from: number, to: number): Plot {
  const corners = [inner, outer].flatMap((radius) => [polar(radius, from), polar(radius, to)]);
  return {
    middle: polar((inner + outer) / 2, (from + to) / 2),
    corners,
    outline: [...arc(inner, from, to), ...arc(outer, to, from)],
  };
}

/** A round middle, and rings around it that are cut in as many parts, from the first angle on. */
export function rings(parts: number, first: number, [middle, ...radii]: number[]): Plot[] {
  const angles = Array.from({ length: parts }, (_, i) => first + (360 * i) / parts);
  const inside: Plot = {
    middle: at(0, 0),
    corners: angles.map((angle) => polar(middle, angle)),
    outline: arc(middle, 0, 345),
  };
  const around = radii.flatMap((radius, i) =>
    angles.map((from) => sector([middle, ...radii][i], radius, from, from + 360 / parts)),
  );
  return [inside, ...around];
}

/** Squares, row by row from the top left. */
export const squares = (count: number, size: number): Plot[] =>
  Array.from({ length: count * count }, (_, i) => {
    const left = ((i % count) - count / 2) * size;
    const top = (count / 2 - Math.floor(i / count)) * size;
    return plot([
      at(left, top),
      at(left + size, top),
      at(left + size, top - size),
      at(left, top - size),
    ]);
  });

/** A square in a frame with mitred corners. */
export function frame(inner: number, outer: number): Plot[] {
  const square = (half: number) => [
    at(half, half),
    at(-half, half),
    at(-half, -half),
    at(half, -half),
  ];
  const [near, far] = [square(inner), square(outer)];
  const sides = near.map((corner, i) => {
    const next = (i + 1) % 4;
    return plot([corner, far[i], far[next], near[next]]);
  });
  return [plot(near), ...sides];
}

/** How many corners two plots have in common: those with a whole side have two. */
export const commonCorners = (one: Plot, other: Plot): number =>
  one.corners.filter((corner) => other.corners.some((point) => distance(corner, point) < 1)).length;

export const neighboursOf = (plots: readonly Plot[]): number[][] =>
  plots.map((one) =>
    plots.flatMap((other, i) => (one !== other && commonCorners(one, other) > 0 ? [i] : [])),
  );

/** A hill: all its slopes meet at the top. */
const hill = (slopes: number, top: Point): Plot[] => {
  const foot = (i: number) => plus(top, polar(104, (360 * (i + 0.5)) / slopes));
  return Array.from({ length: slopes }, (_, i) => plot([top, foot(i), foot(i + 1)]));
};

/** Apart from each other: who lives on two of them are no neighbours. */
export const hills: Plot[] = [
  ...hill(6, at(-118, 4)),
  ...hill(6, at(118, 4)),
  ...hill(4, at(-236, -216)),
  ...hill(4, at(0, -216)),
  ...hill(4, at(236, -216)),
];

const MOON = 92;
/** Hangs above them as if it were only there to be looked at. */
export const moon: Plot = {
  ...plot([at(235, 246)]),
  outline: arc(MOON, 0, 345).map((point) => plus(point, at(235, 246))),
  isSky: true,
};
