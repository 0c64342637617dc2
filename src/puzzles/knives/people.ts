import { beckon, colours } from '../../framework/parts';
import { actor, type Who } from '../../kit/actors';
import { drawing, Node, sprite, turned } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { TOP } from './room';
import { APPLE, SILENT, THROWER } from './tags';

const HEIGHT = 138;
/** Of the boards behind those who are to be hit. */
const RADIUS = 61;

/** Where they hold a knife, or a board behind them; above the place where they stand. */
export const WAIST = 62;

/** Where somebody's feet are; where there is much room he is larger than usual. */
export type Place = readonly [x: number, y: number, scale?: number];

/** Somebody with what is behind him. */
function person(name: string, who: Who, [x, y, scale = 1]: Place, ...behind: Node[]): Node {
  const picture = new Node('picture', { y: -WAIST }, ...behind, actor(who, { height: HEIGHT }));
  return new Node(name, { x, y: y + WAIST * scale, scale }, picture).add(Body, { type: 'static' });
}

export const thrower = (feet: Place): Node =>
  person('playNode', 'man', feet).add(Collider, {
    shape: { box: { width: 60, height: 104 } },
    sensor: true,
    tag: THROWER,
  });

const target = (who: Who, feet: Place): Node =>
  person(
    'targetNode',
    who,
    feet,
    sprite('things/target-board', { y: WAIST, height: 2 * RADIUS }),
  ).add(Collider, { shape: { circle: RADIUS }, sensor: true, tag: SILENT });

/** They stand in front of boards, and where there is a ring there is a hit. */
export const pig = (...feet: Place): Node => target('pig', feet);
export const strongman = (...feet: Place): Node => target('strongman', feet);

/** With an apple on the head. */
export function crowned(one: Node): Node {
  one.children[0].append(apple(0, 151));
  return one;
}

export const balancer = (...feet: Place): Node => crowned(strongman(...feet));

/** A string leads up from his board: what hangs on it is his. */
export function tied(one: Node, far: number): Node {
  const line = [WAIST, WAIST + RADIUS + far].map((y) => ({ x: 0, y }));
  const string = drawing(
    { name: 'string', order: -1 },
    { line, stroke: { color: 0xffffff, width: 20 } },
    { line, stroke: { color: 0xe8574a, width: 11 } },
  );
  one.children[0].append(string);
  return one;
}

/** A strongman who turns and turns in a barrel; where his apple hangs it is open. */
export function wheel(x: number, y: number): Node {
  const radius = 118;
  const line = Array.from({ length: 25 }, (_, i) => turned({ x: 0, y: radius }, 125 + 4.6 * i));
  const barrel = drawing(
    { name: 'barrel' },
    { line, stroke: { color: colours.woodEdge, width: 30 } },
    { line, stroke: { color: colours.wood, width: 20 } },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line, width: 30 } });
  const inside = { circle: { x: 0, y: 0 }, radius, fill: 0xfff6e4, alpha: 0.5 };
  return drawing({ name: 'wheel', x, y }, inside).append(
    strongman(0, -WAIST),
    barrel,
    apple(0, radius),
  );
}

/** To hit it is as good as to hit its owner. */
export const apple = (x: number, y: number, scale = 1): Node =>
  new Node(
    'apple',
    { x, y, scale },
    sprite('things/target-board', { height: 92 }),
    beckon(sprite('things/apple', { height: 60 })),
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: 46 }, sensor: true, tag: APPLE });

/** Hangs from the roof; its cloth stops no knife. */
export function trapeze(x: number, y: number): Node {
  const rope = (side: number) => [
    { x: side * 42, y: 0 },
    { x: side * 42, y: TOP - y },
  ];
  const ropes = [-1, 1].map((side) => ({
    line: rope(side),
    stroke: { color: 0xa5633a, width: 6 },
    alpha: 0.7,
  }));
  const seat = [-46, -24, 0, 24, 46].map((at) => ({ x: at, y: (at * at) / 150 - 17 }));
  return drawing(
    { name: 'trapeze', x, y, order: -2 },
    ...ropes,
    { line: seat, stroke: { color: 0xe07a2c, width: 20 } },
    { line: seat, stroke: { color: 0xffa94d, width: 12 } },
    { line: seat, stroke: { color: 0xfff6e4, width: 12, dash: [9, 24] } },
  );
}
