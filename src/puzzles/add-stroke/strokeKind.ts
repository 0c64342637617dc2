import { between, direction, distance, lengthOf, type Point } from '../../stage';

/** Closer to the last point a finger only trembles, as thumbs do that rest before and after a stroke. */
const GRAIN = 8;

/** A shorter way back, in px, is no hook. */
const HOOK = 16;

/** So many steps in a direction, in degrees, or turning evenly from one to another. */
type Run = readonly [steps: number, from: number, to?: number];

const course = (...runs: readonly Run[]): number[] =>
  runs.flatMap(([steps, from, to = from]) =>
    Array.from({ length: steps }, (_, i) => from + ((to - from) * i) / Math.max(1, steps - 1)),
  );

/**
 * The way that a pen takes in each kind of stroke, step by step. Ways down lean a little where more is
 * to come, so that a plain line down is never taken for them.
 */
const courses: Readonly<Record<string, readonly number[]>> = {
  丶: [-18, -21, -9, -27, -18, -10, -28, -13, -27, -18, -18, -63, -27, 161],
  一: course([21, 0]),
  丨: course([13, -90]),
  丿: course([23, -90, -176]),
  '㇏': course([22, -76, -11]),
  '㇀': course([28, 20, 89]),
  𠃍: course([1, 90], [14, 0], [13, -90]),
  乚: course([23, -89], [11, -80, -5], [2, 45], [4, 0], [6, 90]),
  𠃊: course([13, -89], [1, -110], [1, -90], [9, 0]),
  亅: course([13, -89], [5, -95, -150], [1, 180], [1, 90], [5, 135]),
  '㇉': course([22, -97], [21, 0], [23, -97], [7, 135]),
};

/** What kind of stroke a finger has written, wherever that was. */
export function kindOf(touched: readonly Point[]): string {
  const points = withoutTrembling(touched);
  if (points.length === 1) return '丶';
  const kinds = Object.entries(courses).map(([kind, steps]) => ({
    kind,
    likeness: likenessOf(spread(points, steps.length + 1), steps),
  }));
  const [{ kind }] = kinds.sort((a, b) => b.likeness - a.likeness);
  return kind === '丨' && isHooked(points) ? '亅' : kind;
}

/** However short a hook is, it is meant. */
function isHooked(points: readonly Point[]): boolean {
  const ways = points.map((point) => distance(points[0], point));
  const corner = ways.indexOf(Math.max(...ways));
  return lengthOf(points.slice(corner)) >= HOOK;
}

function withoutTrembling(touched: readonly Point[]): Point[] {
  const points: Point[] = [];
  for (const point of touched) {
    const last = points[points.length - 1];
    if (!last || distance(last, point) >= GRAIN) points.push(point);
  }
  return points;
}

/** 1 for a stroke that goes the same way in every step, 0 for one that always goes back. */
function likenessOf(points: readonly Point[], steps: readonly number[]): number {
  const count = Math.min(points.length - 1, steps.length);
  let sum = 0;
  for (let i = 0; i < count; i++) {
    const turn = Math.abs(steps[i] - direction(points[i], points[i + 1]));
    sum += 1 - Math.min(turn, 360 - turn) / 180;
  }
  return sum / count;
}

/** About as many points as asked for: some are left out evenly, or others added between. */
const spread = (points: readonly Point[], count: number): readonly Point[] =>
  points.length > count ? thinned(points, count) : filled(points, count);

function thinned(points: readonly Point[], count: number): Point[] {
  const surplus = (points.length - count) / count;
  const kept: Point[] = [];
  let owed = 0;
  for (let i = 0; i < points.length - surplus; i++) {
    kept.push(points[i]);
    owed += surplus;
    for (; owed > 1; owed--) i++;
  }
  return [...kept, points[points.length - 1]];
}

function filled(points: readonly Point[], count: number): Point[] {
  const share = (count - points.length) / points.length;
  const all: Point[] = [];
  let owed = 0;
  for (const [i, next] of points.slice(1).entries()) {
    owed += share;
    const added = owed > 1 ? Math.floor(owed) : 0;
    owed -= added;
    for (let k = 0; k <= added; k++) all.push(between(points[i], next, k / (added + 1)));
  }
  return [...all, points[points.length - 1]];
}
