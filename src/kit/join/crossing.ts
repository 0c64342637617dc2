import { type Point, segmentsCross } from '../../stage';

/** Where two lines cross, as seen from the first one's beginning; each place once. */
export function crossings(one: readonly Point[], other: readonly Point[]): Point[] {
  const places: Point[] = [];
  for (let i = 1; i < one.length; i++)
    for (let j = 1; j < other.length; j++) {
      const place = segmentsCross(one[i - 1], one[i], other[j - 1], other[j]);
      if (place) places.push(place);
    }
  return places;
}
