import { colours } from '../../framework/parts';
import { drawing, Node, type Point } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { DEPTH, SCORE } from './tags';

export interface Stand {
  /** The middle of the stick's foot. */
  foot: Point;
  height: number;
  /** The side of a wall behind it. */
  wall: number;
}

const THICK = 16;
/** Three doughnuts high. */
const PILE = 120;

/** What doughnuts are to be thrown over. */
export function stick({ foot, height }: Stand): Node {
  const line = [0, height].map((y) => ({ x: 0, y }));
  return drawing(
    { name: 'GunZi', ...foot },
    { line, stroke: { color: colours.woodEdge, width: THICK + 8 } },
    { line, stroke: { color: 0xf2a65a, width: THICK } },
    { line, stroke: { color: 0xffd9a0, width: 4 }, shift: { x: -3, y: 0 } },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line, width: THICK }, friction: 0 })
    .add(Collider, {
      shape: { box: { width: 60, height: PILE }, at: { x: 0, y: PILE / 2 } },
      sensor: true,
      tag: SCORE,
    })
    .add(Collider, {
      shape: { box: { width: 50, height: height + 30 }, at: { x: 0, y: height / 2 } },
      sensor: true,
      tag: DEPTH,
    });
}

export function wall({ foot, wall: x }: Stand): Node {
  // It reaches up to the title, and is in the way above it, too.
  const box = { x: 0, y: 0, width: 60, height: 655 };
  const whole = { width: 60, height: 900 };
  return drawing(
    { name: 'wall', x, y: foot.y },
    { box, corner: 14, fill: 0x8f6fd0 },
    { box: { ...box, x: 7 }, corner: 14, fill: 0xb79bec },
  )
    .add(Body, { type: 'static' })
    .add(Collider, {
      shape: { box: whole, at: { x: whole.width / 2, y: whole.height / 2 } },
      friction: 0,
    });
}

export const floorUnder = (y: number): Node =>
  new Node('floor', { y: y - 30, width: 1500, height: 60 })
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.5 });
