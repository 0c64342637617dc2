import { BERTH } from '../../kit/join';
import { distance, type Point } from '../../stage';
import { type End, March, placeOf } from './rules/March';
import { type Layout, layOut, roadsOf, type Trip, termsOf } from './trip';
import type { KAV_ConectLineDownToUp } from './variants';

interface Trial {
  end?: End;
  /** How near two of different lines ever came. */
  nearest: number;
  /** The line that the player could not have drawn, -1 for none. */
  refused: number;
  seconds: number;
}

/** Px between two places that are looked at. */
const GRAIN = 8;

function isDrawable({ starts, goals, isOutside }: Layout, line: number, places: Point[]): boolean {
  const letter = starts[line].letter.toLowerCase();
  const strangers = [...starts, ...goals].filter((one) => one.letter.toLowerCase() !== letter);
  return !places.some(
    (at) => isOutside(at) || strangers.some((one) => distance(one.at, at) < BERTH),
  );
}

/** Lets all walk these lines, without showing anything. */
export function tryOut(
  { terms: kind }: typeof KAV_ConectLineDownToUp,
  trip: Trip,
  lines: readonly Point[][],
): Trial {
  const layout = layOut(trip);
  const terms = termsOf(trip, layout, kind);
  const roads = roadsOf(lines);
  const refused = [...roads].findIndex(([line, road]) => {
    const count = Math.ceil(road.length / GRAIN);
    const places = Array.from({ length: count }, (_, i) => road.at(i * GRAIN));
    return !isDrawable(layout, line, places);
  });
  const march = new March(terms);
  march.start(roads);
  let nearest = Infinity;
  while (!march.end && march.time < 60) {
    march.step();
    const walking = march.walking;
    for (const [i, one] of walking.entries())
      for (const other of walking.slice(i + 1))
        if (one.line !== other.line)
          nearest = Math.min(nearest, distance(placeOf(one), placeOf(other)));
  }
  return { end: march.end, nearest, refused, seconds: march.time };
}
