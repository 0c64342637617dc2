/*
 * Builds the node tree of a level from its trip. layOut finds the places and termsOf the rules;
 * tripLevel makes the figures and signs from them, hangs them on the ground and hands the same
 * nodes to the Level component, which runs them. Lists are joined by index alone: entry n of
 * starts, walkers and sources is line n, and wanted counts belong to the goal with the same index,
 * so sorting or filtering one of them breaks the link.
 */
import { Guide } from '../../kit/guide';
import { Haste, hurryAtFoot } from '../../kit/hurry';
import { clashMark, kindBadge, mat } from '../../kit/join';
import { looks, meadow } from '../../kit/meadow';
import { Opening } from '../../kit/remark';
import { PLAY_MIDDLE } from '../../kit/room';
import { orderAt } from '../../kit/units';
import { drawing, Node, type Point, plus, sprite } from '../../stage';
import { figure } from './ConnectMoveItem';
import { dangerNode } from './dangers';
import { Hideout } from './goals';
import { Preview } from './Preview';
import type { Terms } from './rules/March';
import { bubble, goal, number, shadowOf, walker } from './things';
import { type Layout, layOut, linesOf, type Spot, type Trip, termsOf } from './trip';
import type { KAV_ConectLineDownToUp } from './variants';

const put = (node: Node, at: Point): Node => Object.assign(node, { ...at, order: orderAt(at.y) });

const beside = (at: Point, x: number, y: number): Point => plus(at, { x, y });

/**
 * A mat or a badge at a hidden goal would give it away.
 */
const inSight = (spots: readonly Spot[]): Spot[] => spots.filter(({ isHidden }) => !isHidden);

/** The ground alone: what the level itself puts there is left out. */
function groundOf(trip: Trip, { field }: Layout): Node {
  // A danger on a bridge leaves the bridge behind, so "A?1" becomes ".=.". The signs are mapped
  // into a new list because isOutside goes on reading those of the layout.
  const signs = field.grid.signs.map((sign) => {
    if (sign === '?') return '=';
    return /[a-dA-D\d!*]/.test(sign) ? '.' : sign;
  });
  const ground = meadow({ ...field, grid: { ...field.grid, signs } }, looks[trip.look ?? 'meadow']);
  // Fingers are felt above and below it, too, where the sign to hurry is.
  return Object.assign(ground, { y: PLAY_MIDDLE, height: ground.height + 240 });
}

/** What a player is told before anybody sets off; it lies above all who walk. */
function signsOf({ starts, goals }: Layout, terms: Terms, walkers: readonly Node[]) {
  const clash = clashMark();
  const shadows = terms.inTime ? [] : walkers.map(shadowOf);
  // An apple gives an empty string, so levels with nothing but apples show no counts. Otherwise
  // everybody begins at ×1, as the counts in March do.
  const isGiven = terms.bubbles?.some(({ gives }) => gives);
  const counts = isGiven ? starts.map(({ at }) => number('×1', beside(at, 0, -34))) : [];
  const wanted = (terms.wanted ?? []).map((count, line) =>
    number(`0/${count}`, beside(goals[line].at, 0, -54)),
  );
  // Badges tell kinds apart: starts A and B get them, two starts of A don't.
  const isMixed = new Set(starts.map(({ letter }) => letter)).size > 1;
  const badges = inSight([...starts, ...goals]).map(({ letter, at }) =>
    kindBadge(letter, beside(at, 46, -12)),
  );
  const turns = goals.map(({ at }, i) =>
    number(String(i + 1), { ...beside(at, -44, 50), size: 64 }),
  );
  // Each tick lies exactly where the number of its goal is and stays inactive at first.
  const ticks = (terms.inOrder ? goals : []).map(({ at }) =>
    sprite('ui/tick', { ...beside(at, -44, 50), height: 62, active: false }),
  );
  const node = new Node(
    'signs',
    { order: 2500 },
    ...shadows,
    ...counts,
    ...wanted,
    ...(isMixed ? badges : []),
    ...(terms.inOrder ? turns : []),
    ...ticks,
    clash,
  );
  const preview = node.attach(new Preview({ terms, clash, shadows, counts, ticks }));
  return { node, preview, wanted };
}

/** A meadow with all who want to go somewhere. */
export function tripLevel(Level: typeof KAV_ConectLineDownToUp, trip: Trip): Node {
  const layout = layOut(trip);
  const { starts, goals, field } = layout;
  const terms = termsOf(trip, layout, Level.terms);
  const isCrowd = !!terms.space || !!terms.wanted;
  const phyStage = groundOf(trip, layout);
  const walkers = starts.map(({ letter, at }) => put(walker(trip.cast[letter][0], isCrowd), at));
  const signs = signsOf(layout, terms, walkers);

  // Where many come out of something, they are inside at first.
  const sources = starts.map(({ letter, at }, line) => {
    const [, , from] = trip.cast[letter];
    // Whoever comes out of nothing is his own source, so the same node is in both lists; the Set
    // below keeps it from being appended twice.
    if (!from) return walkers[line];
    walkers[line].active = false;
    return put(figure(from), at);
  });
  const hosts = goals.map(({ letter, at, isHidden }, line) => {
    // Goals carry small letters, but the cast is keyed by capitals: goal "b" finds its look under
    // "B".
    const [, look] = trip.cast[letter.toUpperCase()];
    const host = goal(trip, look, isCrowd, signs.wanted[line], terms.wanted?.[line]);
    return put(isHidden ? host.add(Hideout) : host, at);
  });
  const dangers = layout.dangers.map(({ at }) => dangerNode(trip.danger ?? 'things/mine-red', at));
  const bubbles = layout.bubbles.map(({ at, gives }) => put(bubble(gives), at));
  const drawn = drawing({ name: 'lines', order: 5 });
  // Starts before goals, the same order as sources before hosts, so that ends can pair each node
  // with its spot by index.
  const spots = [...starts, ...goals];
  const size = {
    width: field.grid.columns * field.pitch,
    height: field.grid.rows * field.pitch,
  };
  // This is 58 px beyond the lower edge of the field: at a height of 800 it gives -458.
  const hurry = hurryAtFoot(-58 - size.height / 2);

  phyStage.append(
    ...inSight(spots).map(({ letter, at }) => mat(letter, at)),
    drawn,
    // What swims comes from outside the picture.
    new Node('dangers', { ...size, clip: true, order: 600 }, ...dangers),
    ...bubbles,
    ...hosts,
    ...new Set([...sources, ...walkers]),
    signs.node,
    hurry,
  );
  phyStage.add(Haste, { sign: hurry });
  if (trip.opening) {
    const speaker = starts[starts.length - 1].at;
    signs.node.add(Opening, { words: trip.opening, place: beside(speaker, 0, 140) });
  }
  if (trip.guide) phyStage.add(Guide, { way: linesOf(trip, layout)[0] });
  // The dangers from termsOf stay where the drawing has them, which is what Preview gets. Here
  // they are replaced by ones that read the node's position at each call, so that a danger that
  // moves is met where it is.
  return new Node('level', {}, phyStage).add(Level, {
    phyStage,
    layout,
    walkers,
    dangers,
    bubbles,
    drawn,
    preview: signs.preview,
    crash: trip.crash,
    calls: trip.calls,
    ends: [...sources, ...hosts].map((node, i) => ({ ...spots[i], node })),
    terms: {
      ...terms,
      dangers: dangers.map((node) => ({ at: () => node.position, reach: terms.near })),
    },
  });
}
