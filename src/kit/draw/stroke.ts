import {
  between,
  boxAround,
  boxesOverlap,
  distance,
  lengthOf,
  type Point,
  segmentsCross,
} from '../../stage';

/** Points of a stroke that are closer together say nothing new. */
const SPACING = 12;

/**
 * Leads a stroke on to a point, under which it then ends; a point stays once it is far from the one
 * before or after it, such as a corner. False when the stroke is as long as it can be.
 */
export function extend(stroke: Point[], point: Point, longest: number): boolean {
  const left = longest - lengthOf(stroke);
  if (left < 1) return false;
  const [before, last] = stroke.slice(-2);
  const isFarOff = (from: Point) => distance(from, point) > 2 * SPACING;
  if (last && distance(before, last) < SPACING && !isFarOff(last)) stroke.pop();
  const end = stroke[stroke.length - 1];
  const far = distance(end, point);
  const tip = far > left ? between(end, point, left / far) : point;
  // A quick flick is told by two points only, and is a stroke all the same.
  if (isFarOff(end)) stroke.push(between(end, tip, 0.5));
  stroke.push(tip);
  return tip === point;
}

/** How often two strokes cross; who has seen `enough` counts no further. */
export function countCrossings(
  one: readonly Point[],
  other: readonly Point[],
  enough: number,
): number {
  let count = 0;
  if (!boxesOverlap(boxAround(one), boxAround(other))) return count;
  for (let i = 1; i < one.length; i++)
    for (let j = 1; j < other.length && count < enough; j++)
      if (segmentsCross(one[i - 1], one[i], other[j - 1], other[j])) count++;
  return count;
}

/** An end that pokes this far into something solid was meant to touch it, and so was one this near. */
const POKE = 30;
const NEAR = 24;
/** So much of a stroke's end tells where it was going: a hand trembles. */
const AIM = 50;
/** How far a line reaches beyond its last point. */
const TIP = 6;

/** The stroke from a place on its way on, `far` px from its beginning. */
function from(stroke: readonly Point[], far: number): Point[] {
  const [first, second, ...rest] = stroke;
  if (!second) return [first];
  const length = distance(first, second);
  if (length <= far) return from([second, ...rest], far - length);
  return [between(first, second, far / length), second, ...rest];
}

const upTo = (far: number): number[] => Array.from({ length: far / 2 }, (_, i) => 2 * i);

/** The same stroke with a beginning that touches what it was drawn to, if it was. */
function fittedStart(stroke: readonly Point[], isSolid: (p: Point) => boolean): Point[] {
  if (isSolid(stroke[0])) {
    const free = upTo(POKE).find((far) => !isSolid(from(stroke, far)[0]));
    return free ? from(stroke, free + TIP) : [...stroke];
  }
  const [inner] = from(stroke, AIM);
  const length = distance(inner, stroke[0]);
  const beyond = (far: number) => between(inner, stroke[0], 1 + far / length);
  const solid = length > NEAR ? upTo(NEAR + TIP).find((far) => isSolid(beyond(far))) : undefined;
  return solid ? [beyond(solid - TIP), ...from(stroke, TIP)] : [...stroke];
}

/** Lets both ends of a stroke just touch what they were drawn to: so a post fits where it stands. */
export function fittedStroke(stroke: readonly Point[], isSolid: (p: Point) => boolean): Point[] {
  const end = fittedStart(stroke, isSolid).reverse();
  return fittedStart(end, isSolid).reverse();
}
