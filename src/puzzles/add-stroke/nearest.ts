import { between, distance, lengthOf, type Point } from '../../stage';
import type { Stroke } from './problems';
import { kindOf } from './strokeKind';

/** So far from its place, in px, and by so much of its length a stroke may be written elsewhere. */
const BESIDE = 80;
const ASTRAY = 0.25;

/** Two strokes are compared where they begin and after each of so many pieces. */
const PIECES = 8;

/** In doubt it is no stroke that has been written before. */
const DOUBT = 0.3;

/** And a hook, however short, is meant, and so is a line without one. */
const UNLIKE = 0.3;
const UNLIKELY = ['丨亅', '亅丨'];

/** The place on a line that is so far along it, from 0 to 1. */
export function placeOn(line: readonly Point[], share: number): Point {
  let left = share * lengthOf(line);
  for (const [i, end] of line.slice(1).entries()) {
    const piece = distance(line[i], end);
    if (left < piece) return between(line[i], end, left / piece);
    left -= piece;
  }
  return line[line.length - 1];
}

const places = (line: readonly Point[]): Point[] =>
  Array.from({ length: PIECES + 1 }, (_, i) => placeOn(line, i / PIECES));

/** Which of these strokes one is meant to be, if it is anywhere near. */
export function nearest(
  strokes: readonly Stroke[],
  stroke: readonly Point[],
  known: readonly string[] = [],
): string | undefined {
  const written = places(stroke);
  const near = strokes
    .map(([name, line]) => {
      const gap = Math.max(...places(line).map((place, i) => distance(place, written[i])));
      return { name, line, share: gap / (BESIDE + ASTRAY * lengthOf(line)) };
    })
    .filter(({ share }) => share <= 1);
  if (near.length < 2) return near[0]?.name;
  const kind = kindOf(stroke);
  const likely = near.map(({ name, line, share }) => {
    const isUnlike = UNLIKELY.includes(kind + kindOf(line));
    const doubt = (known.includes(name) ? DOUBT : 0) + (isUnlike ? UNLIKE : 0);
    return { name, share: share + doubt };
  });
  return likely.sort((a, b) => a.share - b.share)[0].name;
}
