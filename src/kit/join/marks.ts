import { drawing, type Node, type Point, type Shape, turned } from '../../stage';
import { type Ink, violetInk } from '../line';

/** Whose way is whose: a colour for each letter, and a shape below both of its ends. */
const marks: { [letter: string]: { ink: Ink; corners: number } } = {
  a: { ink: violetInk, corners: 0 },
  b: { ink: [0xff8a1f, 0xffd08a], corners: 4 },
  c: { ink: [0x2b8fe0, 0xa5d8ff], corners: 3 },
  d: { ink: [0xe0479e, 0xffb3da], corners: 5 },
};

const markOf = (letter: string) => marks[letter.toLowerCase()] ?? marks.a;

export const inkOf = (letter: string): Ink => markOf(letter).ink;

const RADIUS = 54;

/** Lies on the ground below an end of a way. */
export function mat(letter: string, at: Point): Node {
  const { ink, corners } = markOf(letter);
  const look = { fill: ink[0], alpha: 0.55, stroke: { color: 0xffffff, width: 7 } };
  const corner = (_: unknown, i: number) =>
    turned({ x: 0, y: RADIUS * 1.18 }, (corners === 4 ? 45 : 0) + (360 * i) / corners);
  const shape: Shape = corners
    ? { polygon: Array.from({ length: corners }, corner), ...look }
    : { circle: { x: 0, y: 0 }, radius: RADIUS, ...look };
  return drawing({ name: 'mat', ...at, order: 2 }, shape);
}
