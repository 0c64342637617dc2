/*
 * Draws a round world out of discs and rings about one middle and gives it a body and a collider
 * of the same radius. Angles count in degrees ahead of the top, for the scenery as for whoever is
 * placed by `standing`.
 */
import { drawing, type Node, type Point, type Shape, turned } from '../../stage';
import { Body, Collider } from '../../stage/physics';

export const RADIUS = 292;

const at = (angle: number, far: number): Point => turned({ x: 0, y: far }, -angle);

/** Where something stands on the planet: so many degrees ahead of the top. */
export const standing = (angle: number, height = 0) => ({
  ...at(angle, RADIUS + height),
  angle: -angle,
});

/**
 * Nine stones, 40 degrees apart, go once round. The farthest reach 230 + 20 = 250, still inside
 * the brown ground that ends at 258.
 */
const stones: Shape[] = Array.from({ length: 9 }, (_, i): Shape => {
  const circle = at(i * 40 + 13, 120 + 55 * (i % 3));
  return { circle, radius: 13 + 7 * (i % 2), fill: 0x8e5540 };
});

/**
 * 48 tufts at 7.5 degrees close the circle. Each spans 249 to 279, so it hangs over the edge of
 * the brown at 258.
 */
const tufts: Shape[] = Array.from({ length: 48 }, (_, i): Shape => {
  return { circle: at(i * 7.5, RADIUS - 28), radius: 15, fill: 0x6fca50 };
});

/** A little round world that turns below whoever stands on it. */
export const planet = (place: Point, ...riders: Node[]): Node => {
  const circle = { x: 0, y: 0 };
  return drawing(
    { name: 'planet', ...place },
    { circle, radius: RADIUS, fill: 0x3f9a45 },
    { circle, radius: RADIUS - 34, fill: 0xb0714d },
    { circle, radius: 130, fill: 0xa0644a },
    ...stones,
    ...tufts,
    { circle, radius: RADIUS - 12, stroke: { color: 0x6fca50, width: 24 } },
    { circle, radius: RADIUS - 4, stroke: { color: 0xd2f78a, width: 6 } },
  )
    .append(...riders)
    .add(Body, { type: 'kinematic' })
    .add(Collider, { shape: { circle: RADIUS }, friction: 0 });
};
