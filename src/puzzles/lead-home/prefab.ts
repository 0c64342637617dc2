import { beckon } from '../../framework/parts';
import { PLAY_MIDDLE } from '../../kit/board';
import { Guide } from '../../kit/guide';
import { badge, clashMark, mat } from '../../kit/join';
import { looks, meadow } from '../../kit/meadow';
import { orderAt } from '../../kit/units';
import { drawing, Node, type NodeProps, type Point, sprite, text } from '../../stage';
import { figure } from './ConnectMoveItem';
import { dangerNode } from './dangers';
import { Bubble, Goal, JOT_ContEndItem, JOT_NConLineAniMF } from './goals';
import type { ConnectGiven } from './KAV_NewConenectLine';
import { Preview } from './Preview';
import { type Layout, layOut, linesOf, type Spot, type Trip, termsOf } from './trip';
import type { KAV_ConectLineDownToUp } from './variants';

const put = (node: Node, at: Point, order = orderAt(at.y)): Node =>
  Object.assign(node, { ...at, order });

const number = (words: string, { size = 34, ...place }: NodeProps & { size?: number }): Node =>
  text(words, { size, color: 0xffffff, outline: { color: 0x6a3fc4, width: size / 4 }, ...place });

/** Where somebody else will be by then. */
const shadowOf = (walker: Node): Node =>
  Object.assign(walker.clone(), { active: false, opacity: 140 });

/** Gives something, or is an apple. */
const bubble = (gives: string): Node =>
  beckon(
    new Node(
      'bubble',
      {},
      ...(gives
        ? [sprite('things/soap-bubble', { height: 96 }), number(gives.replace('x', '×'), {})]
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
  const counttext = number(`0/${countMax}`, { y: -54 });
  return node.append(counttext).add(JOT_ContEndItem, { counttext, countMax });
}

const sizeOf = ({ field: { grid, pitch } }: Layout) => ({
  width: grid.columns * pitch,
  height: grid.rows * pitch,
});

/** Px in height of those who come in numbers. */
const SMALL = 100;

/** A meadow with all who want to go somewhere. */
export function tripLevel(Level: typeof KAV_ConectLineDownToUp, trip: Trip): Node {
  const layout = layOut(trip);
  const { field, starts, goals } = layout;
  const terms = termsOf(trip, layout, Level.terms);
  const ground = field.grid.signs.map((sign) => {
    if (sign === '?') return '=';
    return /[a-dA-D\d!]/.test(sign) ? '.' : sign;
  });
  const look = looks[trip.look ?? 'meadow'];
  const phyStage = meadow({ ...field, grid: { ...field.grid, signs: ground } }, look);
  phyStage.y = PLAY_MIDDLE;

  const isCrowd = !!terms.space || !!terms.wanted;
  const walkers = starts.map(({ letter, at }) =>
    put(figure(trip.cast[letter][0], isCrowd ? SMALL : undefined), at),
  );
  // Where many come out of something, they are inside at first.
  const sources = starts.map(({ letter, at }, line) => {
    const [, , from] = trip.cast[letter];
    if (!from) return walkers[line];
    walkers[line].active = false;
    return put(figure(from), at);
  });
  const hosts = goals.map((goal) => {
    const line = starts.findIndex(({ letter }) => letter.toLowerCase() === goal.letter);
    return put(goalNode(trip, goal, line, isCrowd), goal.at);
  });
  const spots = [...starts, ...goals];
  const dangers = layout.dangers.map(({ at }) => dangerNode(trip.danger ?? 'things/mine-red', at));
  const hasBubbles = layout.bubbles.some(({ gives }) => gives);
  const foresight = {
    ...{ terms, clash: clashMark() },
    shadows: terms.space || terms.inTime ? [] : walkers.map(shadowOf),
    counts: hasBubbles ? starts.map(({ at: { x, y } }) => number('×1', { x, y: y - 52 })) : [],
  };
  const { clash, shadows, counts } = foresight;
  const signs = new Node('signs', { order: 2500 }, ...shadows, ...counts, clash);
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
    preview: signs.attach(new Preview(foresight)),
  };
  phyStage.append(
    ...spots.map(({ letter, at }) => mat(letter, at)),
    given.drawn,
    // What swims comes from outside the picture.
    new Node('dangers', { ...sizeOf(layout), clip: true, order: 600 }, ...dangers),
    ...[...given.bubbles, ...hosts, ...new Set([...sources, ...walkers])],
    signs,
  );
  if (new Set(starts.map(({ letter }) => letter)).size > 1)
    signs.append(
      ...spots.map(({ letter, at: { x, y } }) => badge(letter, { x: x + 46, y: y - 12 })),
    );
  if (terms.inOrder)
    signs.append(
      ...goals.map(({ at: { x, y } }, i) =>
        number(String(i + 1), { x: x - 44, y: y + 50, size: 64 }),
      ),
    );
  if (trip.guide) phyStage.add(Guide, { way: linesOf(trip, layout)[0] });
  return new Node('level', {}, phyStage).add(Level, given);
}
