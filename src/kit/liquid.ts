import { areaOf, clamp, dot, type Point, turned } from '../stage';

/** Which way is up for somebody in a glass that is turned by so many degrees. */
const upIn = (angle: number): Point => turned({ x: 0, y: 1 }, -angle);

/** What of a convex outline lies below a height, measured along `up`. */
function below(outline: readonly Point[], up: Point, height: number): Point[] {
  return outline.flatMap((a, i) => {
    const b = outline[(i + 1) % outline.length];
    const [deepA, deepB] = [height - dot(a, up), height - dot(b, up)];
    const kept = deepA >= 0 ? [a] : [];
    if (deepA >= 0 === deepB >= 0) return kept;
    const share = deepA / (deepA - deepB);
    return [...kept, { x: a.x + (b.x - a.x) * share, y: a.y + (b.y - a.y) * share }];
  });
}

/** The least number between two at which something has come true; it must stay so from there on. */
function turningPoint(least: number, most: number, isTrue: (at: number) => boolean): number {
  let [low, high] = [least, most];
  for (let i = 0; i < 18; i++) {
    const middle = (low + high) / 2;
    if (isTrue(middle)) high = middle;
    else low = middle;
  }
  return high;
}

/** The shape of so much water in a turned glass: its surface stays level. */
export function waterIn(outline: readonly Point[], area: number, angle: number): Point[] {
  if (area <= 0) return [];
  const up = upIn(angle);
  const heights = outline.map((point) => dot(point, up));
  const height = turningPoint(
    Math.min(...heights),
    Math.max(...heights),
    (at) => areaOf(below(outline, up, at)) >= area,
  );
  return below(outline, up, height);
}

/** How much a glass can hold when it is turned and everything above its lip has run out. */
export function heldAt(outline: readonly Point[], lip: Point, angle: number): number {
  const up = upIn(angle);
  return areaOf(below(outline, up, dot(lip, up)));
}

/** How far a glass must be turned until no more than so much water is left. The lip is on the left. */
export const angleFor = (outline: readonly Point[], lip: Point, area: number): number =>
  turningPoint(0, 100, (angle) => heldAt(outline, lip, angle) <= area);

/** An upright glass with a round bottom, open above; (0, 0) is its middle. */
export function glassOutline(width: number, height: number, corner: number): Point[] {
  const [x, y] = [width / 2, height / 2];
  const round = clamp(corner, 1, x);
  const bend = (middle: number, from: number): Point[] =>
    Array.from({ length: 9 }, (_, i) => {
      const bent = turned({ x: -round, y: 0 }, from + i * 11.25);
      return { x: middle + bent.x, y: round - y + bent.y };
    });
  return [{ x: -x, y }, ...bend(round - x, 0), ...bend(x - round, 90), { x, y }];
}
