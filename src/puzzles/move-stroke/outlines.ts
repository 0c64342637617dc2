import {
  between,
  boxAround,
  distance,
  lengthOf,
  minus,
  type Point,
  plus,
  times,
} from '../../stage';

const POINTS = 64;

/** The same outline by points that are all equally far from each other. */
function evenly(outline: readonly Point[]): Point[] {
  const line = [...outline, outline[0]];
  const step = lengthOf(line) / POINTS;
  const points: Point[] = [];
  let passed = 0;
  for (const [i, to] of line.entries()) {
    const from = line[i - 1] ?? to;
    const length = distance(from, to);
    while (points.length < POINTS && points.length * step <= passed + length)
      points.push(between(from, to, length && (points.length * step - passed) / length));
    passed += length;
  }
  return points;
}

/** Seen from its middle, and as large as any other. */
function levelled(outline: readonly Point[]): Point[] {
  const { x, y, width, height } = boxAround(outline);
  const middle = plus({ x, y }, { x: width / 2, y: height / 2 });
  return outline.map((point) => times(minus(point, middle), 1 / Math.max(width, height)));
}

/** One outline turns into the other: from 0 to 1 it is partly this, partly that one. */
export function blend(from: readonly Point[], to: readonly Point[]): (share: number) => Point[] {
  const [start, goal] = [evenly(from), evenly(to)];
  const [one, other] = [levelled(start), levelled(goal)];
  // Outlines begin anywhere: the corners that belong together have to be found.
  const apart = (turn: number) =>
    one.reduce((sum, point, i) => sum + distance(point, other[(i + turn) % POINTS]) ** 2, 0);
  const turns = [...one.keys()].sort((a, b) => apart(a) - apart(b));
  return (share) => start.map((point, i) => between(point, goal[(i + turns[0]) % POINTS], share));
}
