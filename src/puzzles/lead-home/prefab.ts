import { beckon } from '../../framework/parts';
import { PLAY_MIDDLE } from '../../kit/board';
import { Guide } from '../../kit/guide';
import { clashMark, mat } from '../../kit/join';
import { looks, meadow } from '../../kit/meadow';
import { orderAt } from '../../kit/units';
import { drawing, Node, type Point, sprite, text } from '../../stage';
import { figure } from './ConnectMoveItem';
import { dangerNode } from './dangers';
import { Bubble, Goal, JOT_ContEndItem, JOT_NConLineAniMF } from './goals';
import type { ConnectGiven } from './KAV_NewConenectLine';
import { type Layout, layOut, linesOf, type Spot, type Trip, termsOf } from './trip';
import type { KAV_ConectLineDownToUp } from './variants';

const put = (node: Node, at: Point, order = orderAt(at.y)): Node =>
  Object.assign(node, { ...at, order });

const number = (words: string, y: number): Node =>
  text(words, { size: 34, color: 0xffffff, outline: { color: 0x6a3fc4, width: 9 }, y });

/** Gives something, or is an apple. */
const bubble = (gives: string): Node =>
  beckon(
    new Node(
      'bubble',
      {},
      ...(gives
        ? [sprite('things/soap-bubble', { height: 96 }), number(gives.replace('x', '×'), 0)]
        : [sprite('things/apple', { height: 70 })]),
    ).add(Bubble),
  );

/** What a line leads to; what happens there depends on who comes. */
function goalNode(trip: Trip, { letter }: Spot, line: number, isOpen: boolean): Node {
  const [, look] = trip.cast[letter.toUpperCase()];
  const node = beckon(figure(look)).add(Goal, { look, isOpen });
  if (trip.hosts === 'stung') node.add(JOT_NConLineAniMF);
  const countMax = trip.wanted?.[line];
  if (countMax === undefined) return node;
  const counttext = number(`0/${countMax}`, -54);
  return node.append(counttext).add(JOT_ContEndItem, { counttext, countMax });
}

const sizeOf = ({ field: { grid, pitch } }: Layout) => ({
  width: grid.columns * pitch,
  height: grid.rows * pitch,
});

/** A meadow with all who want to go somewhere. */
export function tripLevel(Level: typeof KAV_ConectLineDownToUp, trip: Trip): Node {
  const layout = layOut(trip);
  const { field, starts, goals } = layout;
  const terms = termsOf(trip, layout, Level.terms);
  const signs = field.grid.signs.map((sign) => {
    if (sign === '?') return '=';
    return /[a-dA-D\d!]/.test(sign) ? '.' : sign;
  });
  const look = looks[trip.look ?? 'meadow'];
  const phyStage = meadow({ ...field, grid: { ...field.grid, signs } }, look);
  phyStage.y = PLAY_MIDDLE;

  const walkers = starts.map(({ letter, at }) => put(figure(trip.cast[letter][0]), at));
  // Where many come out of something, they are inside at first.
  const sources = starts.map(({ letter, at }, line) => {
    const [, , from] = trip.cast[letter];
    if (!from) return walkers[line];
    walkers[line].active = false;
    return put(figure(from), at);
  });
  const isCrowd = !!terms.space || !!terms.wanted;
  const hosts = goals.map((goal) => {
    const line = starts.findIndex(({ letter }) => letter.toLowerCase() === goal.letter);
    return put(goalNode(trip, goal, line, isCrowd), goal.at);
  });
  const spots = [...starts, ...goals];
  const dangers = layout.dangers.map(({ at }) => dangerNode(trip.danger ?? 'things/mine-red', at));
  const given: ConnectGiven = {
    ...{ phyStage, layout, walkers, dangers },
    // Some of them move.
    terms: {
      ...terms,
      dangers: dangers.map((node) => ({ at: () => node.position, reach: terms.near })),
    },
    ends: [...sources, ...hosts].map((node, i) => ({ ...spots[i], node })),
    drawn: drawing({ name: 'lines', order: 5 }),
    bubbles: layout.bubbles.map(({ at, gives }) => put(bubble(gives), at)),
    warning: clashMark(),
  };
  phyStage.append(
    ...spots.map(({ letter, at }) => mat(letter, at)),
    given.drawn,
    // What swims comes from outside the picture.
    new Node('dangers', { ...sizeOf(layout), clip: true, order: 600 }, ...dangers),
    ...[...given.bubbles, ...hosts, ...new Set([...sources, ...walkers])],
    given.warning,
  );
  if (trip.guide) phyStage.add(Guide, { way: linesOf(trip, layout)[0] });
  return new Node('level', {}, phyStage).add(Level, given);
}
