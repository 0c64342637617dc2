import { colours } from '../../framework/parts';
import { chute, Impact } from '../../kit/bodies';
import { drawing, Node, type Point, type Shape, sprite } from '../../stage';
import { Body, Collider, Hinge } from '../../stage/physics';
import { type Piece, WEIGHT } from './drawing';

export const SLAB = 'slab';

/** What nobody can pull. */
const masonry = (width: number, height: number): Shape[] => {
  const [x, y] = [-width / 2, -height / 2];
  return [
    { box: { x, y, width, height }, corner: 12, fill: 0x6f5f9c },
    { box: { x, y: y + 8, width, height: height - 8 }, corner: 12, fill: 0xa99bcf },
    { box: { x: x + 12, y: -y - 14, width: width - 24, height: 5 }, corner: 2, fill: 0xcfc5ea },
    { box: { x: x + 16, y: y + 24, width: 22, height: 9 }, corner: 4, fill: 0x9183bb },
    { box: { x: -x - 42, y: -y - 40, width: 26, height: 9 }, corner: 4, fill: 0x9183bb },
  ];
};

/** Stone that lies fast. */
export const stone = ({ x, y, width, height }: Piece): Node =>
  drawing({ name: 'stone', x, y, width, height }, ...masonry(width, height))
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.5 });

/** Stands in the air and carries all the same. */
export function cloud({ x, y, width, height, cell }: Piece): Node {
  const puffs: Node[] = [];
  for (let left = 0; left < width; left += cell)
    for (let low = 0; low < height; low += cell)
      puffs.push(
        sprite('things/cloud', {
          x: left + (cell - width) / 2,
          y: low + (cell - height) / 2 - 4,
          width: 1.6 * cell,
          height: 1.3 * cell,
        }),
      );
  return new Node('cloud', { x, y, width, height }, ...puffs)
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.5 });
}

/** What scales turn on; it is in nobody's way. */
export function pivot({ x, y, cell, height }: Piece): Node {
  const polygon = [
    { x: 0, y: height / 2 + 16 },
    { x: 0.8 * cell, y: -height / 2 },
    { x: -0.8 * cell, y: -height / 2 },
  ];
  return drawing(
    { name: 'pivot', x, y },
    { polygon, fill: 0xa99bcf, stroke: { color: 0x6f5f9c, width: 8 } },
  );
}

/** A slab that is too heavy for fingers. */
export const slab = ({ x, y, width, height }: Piece): Node =>
  drawing({ name: SLAB, x, y, width, height }, ...masonry(width, height))
    .add(Body, { gravityScale: WEIGHT, linearDamping: 0.5, angularDamping: 0.8 })
    .add(Collider, { friction: 0.5 })
    .add(Impact, { sound: 'rockDrop', from: 110, sparks: true });

/** Its foot clings to the floor, so that it topples instead of sliding; its sides glide. */
export function domino({ x, y, width: cell, height }: Piece): Node {
  const width = 0.62 * cell;
  const box = { x: -width / 2, y: -height / 2, width, height };
  const pips = [0.36, 0.14, -0.25].map((share): Shape => {
    return { circle: { x: 0, y: share * height }, radius: 5, fill: 0xffffff };
  });
  const part = (from: number, to: number) => ({
    box: { width, height: (to - from) * height },
    at: { x: 0, y: ((from + to) / 2 - 0.5) * height },
  });
  return drawing(
    { name: 'domino', x, y, width, height },
    { box, corner: 7, fill: 0x6f5f9c },
    { box: { ...box, y: box.y + 6, height: height - 6 }, corner: 7, fill: 0xa99bcf },
    { box: { x: 5 - width / 2, y: -2, width: width - 10, height: 4 }, fill: 0x6f5f9c },
    ...pips,
  )
    .add(Body, { gravityScale: WEIGHT })
    .add(Collider, { shape: part(0, 0.1), friction: 2 })
    .add(Collider, { shape: part(0.1, 1), friction: 0.05 })
    .add(Impact, { sound: 'knock', from: 60 });
}

/** How deep a rocker's round belly is, as a share of its width; and its stretches. */
const BELLY = 0.14;
const STRETCHES = 25;

/** Wood that stands on a round belly: what it carries sways, and leans to the heavier side. */
export function rocker({ x, y, width, height }: Piece): Node {
  const belly: Point[] = Array.from({ length: STRETCHES + 1 }, (_, i) => {
    const side = (2 * i) / STRETCHES - 1;
    return { x: (side * width) / 2, y: BELLY * width * side * side - height / 2 };
  });
  const top = [1, -1].map((side) => ({ x: (side * width) / 2, y: height / 2 }));
  const polygon = [...belly, ...top];
  return drawing(
    { name: SLAB, x, y, width, height },
    { polygon, fill: colours.wood, stroke: { color: colours.woodEdge, width: 7 } },
    {
      box: { x: 16 - width / 2, y: height / 2 - 16, width: width - 32, height: 6 },
      corner: 3,
      fill: 0xeab578,
    },
  )
    .add(Body, { gravityScale: WEIGHT, angularDamping: 5 })
    .add(Collider, { shape: { polygon }, friction: 0.8 })
    .add(Impact, { sound: 'knock', from: 110 });
}

export const marble = ({ x, y, width }: Piece): Node =>
  new Node('marble', { x, y, width, height: width }, sprite('things/marble', { width }))
    .add(Body, { gravityScale: WEIGHT, angularDamping: 0.6 })
    .add(Collider, { shape: { circle: width / 2 }, density: 2, friction: 0.5 });

/** The heavy marble, which may hang on a rope. */
export const PENDULUM = 'pendulum';

export function pendulum(piece: Piece): Node {
  const ball = marble(piece);
  ball.name = PENDULUM;
  const collider = ball.need(Collider);
  collider.density = 7;
  // What is pulled away below it hardly takes it along.
  collider.friction = 0.1;
  return ball;
}

/** From the middle of a slide straight up to its edge. */
const THICK = 20;

/** Smooth wood down which everybody slides. */
export function slide({ letter, x, y, width, height }: Piece): Node {
  const [top, bottom] = letter === '\\' ? [-width / 2, width / 2] : [width / 2, -width / 2];
  // Its upper edge leads from corner to corner, and its round end not beyond.
  const end = 1 - (2 * THICK) / height;
  const way = chute(
    { x: x + top, y: y + height / 2 - THICK },
    { x: x + end * bottom, y: y - (end * height) / 2 - THICK },
  );
  way.need(Collider).friction = 0.02;
  return way;
}

/** Degrees by which scales turn at most. */
const TILT = 28;

/** A plank that turns around its middle. */
export function scales({ x, y, width, height }: Piece): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'scales', x, y, width, height },
    { box, corner: 12, fill: colours.woodEdge },
    { box: { ...box, y: box.y + 7, height: height - 7 }, corner: 12, fill: colours.wood },
    { circle: { x: 0, y: 0 }, radius: 11, fill: colours.woodEdge },
  )
    .add(Body, { gravityScale: WEIGHT })
    .add(Collider, { friction: 0.4 })
    .add(Hinge, { lower: -TILT, upper: TILT });
}
