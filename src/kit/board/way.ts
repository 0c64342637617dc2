import { between, distance, type Point, type Shape } from '../../stage';
import { glossyLine, type Ink, violetInk } from '../line';

const BEND = 30;

/** The line through the middles of cells, with round bends. */
export function rounded(places: readonly Point[]): Point[] {
  return places.flatMap((corner, i) => {
    const before = places[i - 1];
    const after = places[i + 1];
    if (!before || !after) return [corner];
    const from = between(corner, before, Math.min(0.5, BEND / distance(corner, before)));
    const to = between(corner, after, Math.min(0.5, BEND / distance(corner, after)));
    return [0, 0.25, 0.5, 0.75, 1].map((share) =>
      between(between(from, corner, share), between(corner, to, share), share),
    );
  });
}

/** A way over cells, with a dot where it began. */
export function drawnWay(places: readonly Point[], ink: Ink = violetInk): Shape[] {
  if (places.length === 0) return [];
  const [edge, body, light] = glossyLine(rounded(places), ink, [32, 24, 7]);
  const dot = (radius: number, fill: number) => ({ circle: places[0], radius, fill });
  return [edge, dot(25, 0xffffff), body, light, dot(17, ink[0])];
}
