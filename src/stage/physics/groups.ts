const groups = [
  'default',
  'bgGround',
  'line',
  'ball',
  'castle',
  'bee',
  'rope',
  'roper',
  'knife',
  'bat',
  'pin',
  'cart',
  'rider',
  'edge',
] as const;

/** What a collider belongs to; it decides which others it meets. */
export type Group = (typeof groups)[number];

/**
 * The one table for the whole game: which groups pass through one another. All others meet.
 * A ball and a carried castle glide over the ground of the background. Bees slip past each other, and
 * in and out of their hives: a swarm costs little then. Knives that were one part without a push. A
 * rope lies over itself and over whoever holds it. A bat hits balls, but not the pins that they are to
 * knock over. Who jumps off a cart doesn't push it away.
 * The screen's edges hold everybody back but bees, and lines that nobody is under.
 */
const apart: readonly (readonly [Group, Group])[] = [
  ['ball', 'bgGround'],
  ['castle', 'bgGround'],
  ['bee', 'bee'],
  ['rope', 'rope'],
  ['rope', 'roper'],
  ['knife', 'knife'],
  ['bat', 'pin'],
  ['cart', 'rider'],
  ['bee', 'edge'],
  ['line', 'edge'],
];

const bit = (group: Group): number => 1 << groups.indexOf(group);

const passes = (a: Group, b: Group): boolean =>
  apart.some(([c, d]) => (a === c && b === d) || (a === d && b === c));

/** In the words of the library: what a group is, and what it meets. */
export const filterFor = (group: Group) => ({
  filterCategoryBits: bit(group),
  filterMaskBits: groups
    .filter((other) => !passes(group, other))
    .reduce((bits, other) => bits | bit(other), 0),
});
