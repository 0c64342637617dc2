import { areaOf, distance, type Point, segmentsCross } from '../../stage';

/** Fewer points are no loop. */
const FEWEST = 20;
const SMALLEST = 1000;
/** A line that crosses itself when it is closed may end this far from its beginning. */
const APART = 50;

const isLarge = (points: readonly Point[], least = SMALLEST): boolean => areaOf(points) >= least;

/** Where the way from a to b crosses an earlier piece of the line, and which one. */
function crossing(line: readonly Point[], a: Point, b: Point): [Point, number] | null {
  for (let i = 1; i < line.length; i++) {
    const place = segmentsCross(line[i - 1], line[i], a, b);
    if (place) return [place, i];
  }
  return null;
}

/** The loop that a growing line has just closed by crossing itself. */
export function crossedLoop(line: readonly Point[]): Point[] | null {
  if (line.length <= FEWEST) return null;
  const [a, b] = line.slice(-2);
  const found = crossing(line.slice(0, -2), a, b);
  if (!found) return null;
  const [place, next] = found;
  const loop = [place, ...line.slice(next, -1)];
  return isLarge(loop, 100) ? loop : null;
}

/** The loop that a line makes when the finger leaves it; null when it is none. */
export function closedLoop(line: readonly Point[]): Point[] | null {
  if (line.length < FEWEST || !isLarge(line)) return null;
  const [first, last] = [line[0], line[line.length - 1]];
  const found = crossing(line.slice(1, -1), last, first);
  if (!found) return [...line];
  const [place, next] = found;
  return distance(first, last) > APART ? null : [place, ...line.slice(next + 1)];
}

/** Whether any two sides of a closed outline cross. */
export const crossesItself = (loop: readonly Point[]): boolean =>
  loop.some((a, i) =>
    loop.some((c, j) => {
      const areNeighbours = j < i + 2 || (i === 0 && j === loop.length - 1);
      const [b, d] = [loop[i + 1], loop[(j + 1) % loop.length]];
      return !areNeighbours && segmentsCross(a, b, c, d) !== null;
    }),
  );
