import { distance, type Point } from '../stage';

/** How a hand misses what it means: elsewhere, larger or smaller, and trembling, all in px. */
export interface Hand {
  shift?: Point;
  size?: number;
  tremble?: number;
}

/** A trembling hand swerves about this often: from one side to the other, in px of its way. */
const SWERVE = 45;

/** Places on the way, never far apart, and the length of the way up to each. */
function stops(line: readonly Point[]): [Point, number][] {
  const way: [Point, number][] = [[line[0], 0]];
  let passed = 0;
  for (let i = 1; i < line.length; i++) {
    const [from, to] = [line[i - 1], line[i]];
    const length = distance(from, to);
    const count = Math.max(1, Math.ceil(length / (SWERVE / 2)));
    for (let stop = 1; stop <= count; stop++) {
      const share = stop / count;
      const place = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
      way.push([place, passed + length * share]);
    }
    passed += length;
  }
  return way;
}

/** The way on the screen that such a hand takes when it means the given one. */
export function drawnBy({ shift, size = 1, tremble = 0 }: Hand, line: readonly Point[]): Point[] {
  const { x: right, y: up } = shift ?? { x: 0, y: 0 };
  const [xs, ys] = [line.map(({ x }) => x), line.map(({ y }) => y)];
  const middle = {
    x: (Math.min(...xs) + Math.max(...xs)) / 2,
    y: (Math.min(...ys) + Math.max(...ys)) / 2,
  };
  const missed = ({ x, y }: Point): Point => ({
    x: middle.x + (x - middle.x) * size + right,
    y: middle.y + (y - middle.y) * size + up,
  });
  if (!tremble) return line.map(missed);
  return stops(line.map(missed)).map(([{ x, y }, passed]) => {
    const turn = (passed / SWERVE) * Math.PI;
    return {
      x: x + tremble * Math.sin(turn + right),
      y: y + tremble * Math.cos(0.7 * turn + up),
    };
  });
}
