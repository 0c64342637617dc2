import { type Box, distance, Label, Node, type Point, plus, Sprite, stage } from '../../stage';

/**
 * What went wrong. Somebody or something gets a ring. A place in the level's space only stays in sight:
 * the level itself shows what is wrong there.
 */
export type Culprit = Node | Point;

/** A part of the screen that must stay in sight. */
export interface Spot {
  at: Point;
  radius: number;
}

/** Of a place, and of what has no size. */
const RADIUS = 56;
const LARGEST = 140;

export function spotOf(culprit: Culprit, level: Node): Spot {
  if (!(culprit instanceof Node)) return { at: level.toWorld(culprit), radius: RADIUS };
  const { x, y, width, height } = culprit.worldBoxWithChildren;
  const reach = Math.max(width, height) / 2 + 12;
  const at = { x: x + width / 2, y: y + height / 2 };
  return { at, radius: width > 0 ? Math.min(LARGEST, reach) : RADIUS };
}

/** So far figures may hop or be thrown up in their joy. */
const JOY = 30;

/** Whoever can be seen in the level, with room to hop. */
export const castOf = (level: Node): Spot[] =>
  level
    .getAllBelow(Sprite)
    .filter(({ node, picture }) => node.isLive && picture.startsWith('figures/'))
    .map(({ node }) => spotOf(node, level))
    .map(({ at, radius }) => ({ at: { x: at.x, y: at.y + JOY }, radius: radius + JOY }))
    .filter(({ at }) => Math.abs(at.x) < stage.width / 2 && Math.abs(at.y) < stage.height / 2);

/** What somebody says right now. */
export const wordsIn = (level: Node): Spot[] =>
  level
    .getAllBelow(Label)
    .filter(({ node }) => node.isLive && node.name === 'speech')
    .map(({ node }) => spotOf(node, level));

/** What the page's parts leave to the level, seen from the screen's middle. */
const freeSpace = (): Box => {
  const { width, height } = stage;
  return { x: 24 - width / 2, y: 150 - height / 2, width: width - 48, height: height - 414 };
};

const GRAIN = 30;

/**
 * Where something round hides none of the spots, as near above them as it can be. Where all is full,
 * it hides as little as possible. It also steps aside for others, though not far.
 */
export function placeBeside(
  spots: readonly Spot[],
  radius: number,
  others: readonly Spot[] = [],
): Point {
  if (spots.length === 0) return { x: 0, y: 0 };
  const sum = spots.reduce((total, { at }) => plus(total, at), { x: 0, y: 0 });
  const middle = { x: sum.x / spots.length, y: sum.y / spots.length + radius };
  const space = freeSpace();
  let best = { x: 0, y: 0 };
  let most = -Infinity;
  for (let x = space.x + radius; x <= space.x + space.width - radius; x += GRAIN)
    for (let y = space.y + radius; y <= space.y + space.height - radius; y += GRAIN) {
      const overlap = (some: readonly Spot[]) =>
        Math.max(0, ...some.map((spot) => spot.radius + radius - distance(spot.at, { x, y })));
      const worth = -100 * overlap(spots) - 3 * overlap(others) - distance(middle, { x, y });
      if (worth <= most) continue;
      most = worth;
      best = { x, y };
    }
  return best;
}
