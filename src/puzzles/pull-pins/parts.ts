import { background, beckon } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { chute, ground, Impact, plank, wooden } from '../../kit/bodies';
import {
  Component,
  drawing,
  Node,
  Overlap,
  type Point,
  plus,
  type Shape,
  sprite,
  times,
} from '../../stage';
import { Body, Collider, physics } from '../../stage/physics';
import { WEIGHT } from './carNode';
import { pin } from './fishChaTouch';
import { TAG } from './fishNode';

/** Of a tower's inside, seen from the screen's middle. */
export const FLOOR = -470;
export const CEILING = 425;

const WALL = 24;

const wall = (x: number): Node => {
  const height = CEILING - FLOOR;
  const node = plank({ x, y: (CEILING + FLOOR) / 2, width: height, height: WALL });
  node.angle = 90;
  node.need(Collider).friction = 0;
  return node;
};

/**
 * Behind and around everything: a tall house, cut open, on a meadow. Pins are pulled out on the side
 * where it leaves more room.
 */
export function tower(left: number, right: number): Node {
  const [width, height] = [right - left, CEILING - FLOOR];
  const middle = (left + right) / 2;
  const papers = Array.from({ length: 6 }, (_, i) => ({
    box: { x: left + 20 + i * 90, y: FLOOR, width: 34, height },
    fill: 0xffffff,
    alpha: 0.25,
  }));
  const roof: Point[] = [
    { x: left - 60, y: CEILING },
    { x: right + 60, y: CEILING },
    { x: middle, y: CEILING + 190 },
  ];
  return new Node(
    'tower',
    {},
    background('meadow'),
    ground({ left: -500, right: 500, top: FLOOR - 10, bottom: -1200 }),
    drawing(
      {},
      { polygon: roof, fill: 0xd9573f, stroke: { color: 0xd9573f, width: 30 } },
      { box: { x: left, y: FLOOR, width, height }, fill: 0xf7e2bd },
      ...papers,
    ),
    plank({ x: middle, y: FLOOR - WALL / 2, width: width + 2 * WALL, height: WALL }),
    wall(left - WALL / 2),
    wall(right + WALL / 2),
    plank({ x: middle, y: CEILING + WALL / 2, width: width + 4 * WALL, height: WALL }),
  );
}

/** A smooth way; the points are on its surface. */
export function ramp(...surface: [number, number][]): Node {
  const way = chute(...surface.map(([x, y]) => ({ x, y: y - 14 })));
  way.need(Collider).friction = 0;
  return way;
}

const SIZE = 80;

/** What the mouse wants. It lies on something and falls when that is pulled away. */
export const cheese = ({ x, y }: Point): Node =>
  new Node(
    'cheese',
    { x, y: y + SIZE / 2, width: SIZE, height: SIZE },
    beckon(sprite('things/cheese', { width: SIZE })),
  )
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { tag: TAG.goal, group: 'rider' })
    .add(Overlap, { tag: TAG.goal })
    .add(Impact, { sound: 'luozi', from: 100 });

/** Leaps up when play has begun: he has seen the mouse. */
class Leap extends Component {
  override start(): void {
    this.after(2, () => {
      const { node } = this;
      const shape = { circle: 30, at: { x: 0, y: 30 - node.height / 2 } };
      node.add(Collider, { shape, friction: 0 });
      const body = node.need(Body);
      body.gravityScale = 1;
      body.applyForce({ x: 1000, y: 50000 });
    });
  }
}

/** A cat that leaps up after a while. */
export const leapingCat = (place: Parameters<typeof cat>[0]): Node =>
  cat(place).add(Body, { gravityScale: 0, fixedRotation: true, linearDamping: 0.5 }).add(Leap);

/** A cat that lies in wait: whoever comes near him is caught. */
export function cat({ x, y, height = 130 }: Point & { height?: number }): Node {
  const shape = { box: { width: 0.8 * height, height: 0.85 * height } };
  return actor('hungryCat', { x, y, height })
    .add(Overlap, { shape, tag: TAG.deadly })
    .add(Overlap, { shape, tag: TAG.target });
}

/** A thing that stands on the way of whoever rolls against it; x and y are the middle of its foot. */
export const post = ({ x, y, height }: Point & { height: number }): Node => {
  const node = plank({ x, y: y + height / 2, width: height, height: 26 });
  node.angle = 90;
  return node;
};

/** A pin that stops a cart, whose rider flies on over it; its tip is at (x, y). */
export function buffer(tip: Point): Node {
  const node = pin({ ...tip, name: 'dang', angle: 90, length: 120 });
  node.need(Collider).group = 'cart';
  const shape = { box: { width: 120, height: 60 }, at: { x: -60, y: 0 } };
  return node.add(Overlap, { shape, tag: TAG.jump });
}

const STEP = 1 / 60;
/** Of a mouse that has left its cart. */
const RIDER_MASS = 2.76;

/** Shows how a mouse will fly that such a force throws from there. */
export function flight(from: Point, force: Point, seconds: number): Node {
  const line = [from];
  let velocity = times(force, STEP / RIDER_MASS);
  for (let time = 0; time < seconds; time += STEP) {
    velocity = plus(velocity, times(physics.gravity, (time < 0.1 ? 1 : 5) * STEP));
    line.push(plus(line[line.length - 1], times(velocity, STEP)));
  }
  return drawing(
    { name: 'flight' },
    { line, stroke: { color: 0xbfa9de, width: 9, dash: [2, 22] } },
  );
}

/** Furniture that fills a corner of the house: one can stand on it and roll against it. */
export function cupboard({
  left,
  right,
  top,
  bottom = FLOOR,
}: {
  left: number;
  right: number;
  top: number;
  bottom?: number;
}): Node {
  const [width, height] = [right - left, top - bottom];
  const box = { x: -width / 2, y: -height / 2, width, height };
  const drawers = Math.max(1, Math.round(height / 90));
  const tall = (height - 30) / drawers;
  const fronts = Array.from({ length: drawers }, (_, i): Shape[] => {
    const y = box.y + 8 + i * tall;
    const front = { x: box.x + 14, y: y + 4, width: width - 28, height: tall - 8 };
    return [
      { box: front, corner: 8, fill: 0xe0a36c },
      { box: { ...front, y: front.y + 5, height: front.height - 5 }, corner: 8, fill: 0xeebb80 },
      { circle: { x: 0, y: y + tall / 2 }, radius: 8, fill: 0x9a5a36 },
    ];
  });
  const place = { x: (left + right) / 2, y: (top + bottom) / 2, width, height };
  return drawing({ name: 'cupboard', ...place }, ...wooden(box), ...fronts.flat())
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0 });
}

/** Here it is decided how hard somebody will be thrown. */
export const aim = (place: Point, tag: number = TAG.force1): Node =>
  new Node('aim', { ...place, width: 60, height: 60 }).add(Overlap, { tag });

/** A box that falls upright. */
export function crate({ x, y, size }: Point & { size: number }): Node {
  return new Node(
    'crate',
    { x, y: y + size / 2, width: size, height: size },
    sprite('things/crate', { width: size, height: size }),
  )
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { friction: 0 })
    .add(Impact, { sound: 'rockDrop', from: 100, sparks: true });
}

/** A mousetrap. */
export const trap = ({ x, y }: Point): Node =>
  sprite('things/trap-red', { x, y, width: 90, anchorY: 0 }).add(Overlap, {
    shape: { box: { width: 70, height: 40 }, at: { x: 0, y: 20 } },
    tag: TAG.deadly,
  });

/** Pushes a cart that rolls over it; x and y are the middle of its foot. */
export const booster = ({ x, y, angle }: Point & { angle: number }): Node =>
  sprite('things/spring-pressed', { x, y, angle, width: 60, anchorY: 0, name: 'jiasu' })
    .add(Body, { type: 'static' })
    .add(Collider, {
      shape: { box: { width: 40, height: 30 }, at: { x: 0, y: 15 } },
      sensor: true,
    });

/** Throws bombs and riders; it stands on something. */
export function springboard({ x, y }: Point): Node {
  const [width, height] = [110, 70];
  const zone = { box: { width, height: height + 40 }, at: { x: 0, y: 20 } };
  return new Node(
    'dang',
    { x, y: y + height / 2, width, height },
    sprite('things/spring', { width, anchorY: 0, y: -height / 2 }),
  )
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { density: 5 })
    .add(Overlap, { shape: zone, tag: TAG.jump });
}

/** The way out. */
export const exit = ({ x, y }: Point): Node =>
  new Node('exit', { x, y }, beckon(sprite('things/door-open', { height: 150, anchorY: 0 }))).add(
    Overlap,
    { shape: { box: { width: 60, height: 130 }, at: { x: 0, y: 65 } }, tag: TAG.goal },
  );

/** A tank of water, in which a fish is at home. */
export function water({ left, right, top }: { left: number; right: number; top: number }): Node {
  const [width, height] = [right - left, top - FLOOR];
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'water', x: (left + right) / 2, y: (top + FLOOR) / 2, width, height },
    { box, fill: 0x4ab4f5, alpha: 0.85 },
    { box: { ...box, y: -box.y - 12, height: 12 }, corner: 6, fill: 0xbfe9ff },
  ).add(Overlap, { tag: TAG.goal });
}
