import { beckon, colours } from '../../framework/parts';
import { drawing, Node, type NodeProps, type Point, type Shape, sprite, turned } from '../../stage';
import { type Ink, violetInk } from '../line';

/** What belongs together: a colour for each letter, and a shape. */
const marks: { [letter: string]: { ink: Ink; corners: number } } = {
  a: { ink: violetInk, corners: 0 },
  b: { ink: [0xff8a1f, 0xffd08a], corners: 4 },
  c: { ink: [0x2b8fe0, 0xa5d8ff], corners: 3 },
  d: { ink: [0xe0479e, 0xffb3da], corners: 5 },
  e: { ink: [0x2f9e44, 0xa9e5a0], corners: 6 },
};

const markOf = (letter: string) => marks[letter.toLowerCase()] ?? marks.a;

export const inkOf = (letter: string): Ink => markOf(letter).ink;

function shapeOf(letter: string, radius: number): Shape {
  const { corners } = markOf(letter);
  const corner = (_: unknown, i: number) =>
    turned({ x: 0, y: radius * 1.18 }, (corners === 4 ? 45 : 0) + (360 * i) / corners);
  return corners
    ? { polygon: Array.from({ length: corners }, corner) }
    : { circle: { x: 0, y: 0 }, radius };
}

/** Lies on the ground below an end of a way. */
export const mat = (letter: string, at: Point): Node =>
  drawing(
    { name: 'mat', ...at, order: 2 },
    {
      ...shapeOf(letter, 54),
      fill: inkOf(letter)[0],
      alpha: 0.55,
      stroke: { color: 0xffffff, width: 7 },
    },
  );

/** A little sign for whoever belongs together with another one. */
export const kindBadge = (letter: string, props: NodeProps = {}): Node =>
  drawing(
    { name: 'badge', ...props },
    { circle: { x: 0, y: 0 }, radius: 23, fill: 0xffffff },
    { circle: { x: 0, y: 0 }, radius: 19, fill: inkOf(letter)[0] },
    { ...shapeOf(letter, 9), fill: 0xffffff },
  );

const eye = (x: number): Shape => ({
  line: [
    { x, y: 7 },
    { x, y: -3 },
  ],
  stroke: { color: 0x3a2150, width: 9 },
});

/** Somebody small who looks for his like. */
export function dot(letter: string, at: Point): Node {
  const shape = shapeOf(letter, 36);
  const [body, light] = inkOf(letter);
  const layer = (color: number, width: number, shift?: Point): Shape => ({
    ...shape,
    fill: color,
    shift,
    stroke: { color, width },
  });
  return new Node(
    'dot',
    { ...at, width: 92, height: 92 },
    drawing(
      { name: 'picture' },
      layer(colours.lavender, 22, { x: 0, y: -5 }),
      layer(0xffffff, 22),
      layer(body, 8),
      {
        line: [
          { x: -12, y: 24 },
          { x: -4, y: 26 },
        ],
        stroke: { color: light, width: 7 },
      },
      eye(-10),
      eye(10),
    ),
  );
}

/** Shows where two lines are in each other's way. */
export const clashMark = (): Node =>
  beckon(
    new Node('clash', { order: 3000, active: false }, sprite('things/explosion', { height: 92 })),
  );
