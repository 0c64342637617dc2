import { between, distance, type Point, segmentsCross } from '../../stage';

/** Points of a stroke that are closer together say nothing new. */
const SPACING = 12;
/** Three times across the screen. Who wants more is scribbling. */
const LONGEST = 2400;

export const lengthOf = (stroke: readonly Point[]): number =>
  stroke.slice(1).reduce((sum, point, i) => sum + distance(stroke[i], point), 0);

/**
 * Leads a stroke on to a point, under which it then ends; a point stays once it is far from the one
 * before. False when the stroke is as long as it can be.
 */
export function extend(stroke: Point[], point: Point): boolean {
  const left = LONGEST - lengthOf(stroke);
  if (left < 1) return false;
  const [before, last] = stroke.slice(-2);
  if (last && distance(before, last) < SPACING) stroke.pop();
  const end = stroke[stroke.length - 1];
  const far = distance(end, point);
  const tip = far > left ? between(end, point, left / far) : point;
  // A quick flick is told by two points only, and is a stroke all the same.
  if (far > 2 * SPACING) stroke.push(between(end, tip, 0.5));
  stroke.push(tip);
  return tip === point;
}

export function crossings(one: readonly Point[], other: readonly Point[]): number {
  let count = 0;
  for (let i = 1; i < one.length; i++)
    for (let j = 1; j < other.length; j++)
      if (segmentsCross(one[i - 1], one[i], other[j - 1], other[j])) count++;
  return count;
}

/** An end that pokes this far into something solid was meant to touch it. */
const POKE = 30;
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

/** The same stroke without a beginning that pokes a little into something solid. */
function withoutPoke(stroke: readonly Point[], isSolid: (p: Point) => boolean): Point[] {
  const free = Array.from({ length: POKE / 2 }, (_, i) => 2 * i).find(
    (far) => !isSolid(from(stroke, far)[0]),
  );
  return free ? from(stroke, free + TIP) : [...stroke];
}

/** Lets both ends of a stroke just touch what they were drawn into: so a post fits where it stands. */
export function fitted(stroke: readonly Point[], isSolid: (p: Point) => boolean): Point[] {
  const end = withoutPoke(stroke, isSolid).reverse();
  return withoutPoke(end, isSolid).reverse();
}
