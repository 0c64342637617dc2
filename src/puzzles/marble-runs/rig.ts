import { colours } from '../../framework/parts';
import { Impact } from '../../kit/bodies';
import { drawing, Node, type Point, sprite, text } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { PEG_GAP, RADIUS } from './pieces';
import type { Ball, Run } from './runs';

/** Where balls hang at first, the upper edge of the baskets, and their floor. */
const TOP = 355;
const RIM = -318;
const FLOOR = -392;
/** From the middle to a side. */
const SIDE = 252;

const inks = {
  1: { fill: 0x3590f4, edge: 0x1a54a8, picture: 'things/ball-blue' },
  2: { fill: colours.green, edge: 0x1b7138, picture: 'things/ball-green' },
  3: { fill: 0x7f5cec, edge: colours.deepViolet, picture: 'things/ball-violet' },
  4: { fill: colours.orange, edge: 0xb8430a, picture: 'things/ball-orange' },
} as const;

const number = (ball: Ball, size: number): Node =>
  text(String(ball), {
    name: 'number',
    size,
    color: 0xffffff,
    y: 1,
    outline: { color: inks[ball].edge, width: size * 0.22 },
  });

/** It holds still until it is let go. */
export function marble(ball: Ball, quarters: number): Node {
  const size = { width: 2 * RADIUS, height: 2 * RADIUS };
  return new Node(
    `ball_${ball}`,
    { x: (quarters * PEG_GAP) / 4, y: TOP, ...size },
    sprite(inks[ball].picture, { name: 'picture', ...size }),
    number(ball, 26),
  )
    .add(Body, { type: 'static', gravityScale: 3, linearDamping: 1.2, angularDamping: 1 })
    .add(Collider, { shape: { circle: RADIUS }, friction: 0.2, restitution: 0.15 })
    .add(Impact, { sound: 'luozi', from: 130 });
}

const rail = (name: string, line: Point[], width: number, friction: number): Node =>
  drawing(
    { name },
    { line, stroke: { color: colours.woodEdge, width } },
    { line, stroke: { color: colours.wood, width: 0.6 * width } },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line, width }, friction, restitution: friction ? 0 : 0.3 });

const wall = (name: string, x: number, top: number): Node =>
  rail(
    name,
    [top, FLOOR].map((y) => ({ x, y })),
    16,
    0,
  );

/** What a ball falls into. The outer ones are wider. */
function basket(ball: Ball, column: number): Node {
  const [left, right] = [-SIDE, -PEG_GAP, 0, PEG_GAP, SIDE].slice(column, column + 2);
  const [width, height] = [right - left - 20, RIM - FLOOR - 14];
  const box = { x: -width / 2, y: -height / 2, width, height };
  const { fill, edge } = inks[ball];
  return drawing(
    { name: `trigger_${ball}`, x: (left + right) / 2, y: (RIM + FLOOR) / 2, width, height },
    { box, corner: 12, fill: edge },
    { box: { ...box, y: box.y + 7, height: height - 7 }, corner: 12, fill },
  )
    .append(number(ball, 44))
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { box: { width, height: 30 }, at: { x: 0, y: -10 } }, sensor: true });
}

export const baskets = (run: Run): Node[] => run.baskets.map(basket);

/** The board in its frame. */
export function backboard(): Node {
  const box = { x: -SIDE, y: FLOOR, width: 2 * SIDE, height: TOP + 40 - FLOOR };
  return drawing({ name: 'board' }, { box, corner: 10, fill: 0xfff1d9 }).append(
    ...[-1, 0, 1].map((column) => wall('qiang', column * PEG_GAP, RIM)),
    ...[-SIDE, SIDE].map((x) => wall('wall', x, TOP + 40)),
    rail(
      'diban',
      [-SIDE, SIDE].map((x) => ({ x, y: FLOOR })),
      20,
      0.8,
    ),
  );
}
