import { colours } from '../../framework/parts';
import { drawing, Node, type NodeProps, type Point, type Shape, text, turned } from '../../stage';

export const RADIUS = 270;

/** From angle to angle, counter-clockwise from the top. */
export interface Sector {
  from: number;
  to: number;
  words: string;
  fill: number;
}

const at = (angle: number, far: number): Point => turned({ x: 0, y: far }, angle);

function slice({ from, to, fill }: Sector): Shape {
  const count = Math.max(2, Math.ceil((to - from) / 6));
  const rim = Array.from({ length: count + 1 }, (_, i) =>
    at(from + ((to - from) * i) / count, RADIUS),
  );
  return { polygon: [{ x: 0, y: 0 }, ...rim], fill, stroke: { color: colours.white, width: 6 } };
}

/** What can be won. */
export const dial = (sectors: readonly Sector[], place: NodeProps = {}): Node =>
  drawing(
    { name: 'pan', width: 2 * RADIUS, height: 2 * RADIUS, ...place },
    { circle: { x: 0, y: 0 }, radius: RADIUS + 18, fill: 0xd4560f },
    { circle: { x: 0, y: 0 }, radius: RADIUS + 12, fill: 0xffd04a },
    ...sectors.map(slice),
  ).append(
    ...sectors.map(({ from, to, words }) => {
      const middle = (from + to) / 2;
      return text(words, { ...at(middle, 178), size: 34, color: colours.ink, angle: middle });
    }),
  );

const LENGTH = 190;

/** It points upwards at first, and turns around its thick end. */
export const needle = (place: NodeProps = {}): Node => {
  const polygon = [
    { x: -13, y: -16 },
    { x: 13, y: -16 },
    { x: 4, y: LENGTH },
    { x: -4, y: LENGTH },
  ];
  return drawing(
    { name: 'needle', ...place },
    { polygon, fill: 0x7f5cec, stroke: { color: colours.deepViolet, width: 5 } },
    { circle: { x: 0, y: 0 }, radius: 30, fill: colours.deepViolet },
    { circle: { x: 0, y: 0 }, radius: 22, fill: 0xc3a8ff },
  );
};

export const SHAPE = { box: { width: 10, height: LENGTH }, at: { x: 0, y: LENGTH / 2 } };

/** Somebody's question or wish, over the wheel. */
export const wish = (words: string): Node =>
  new Node('wish', { y: 385 }).append(
    text(words, {
      name: 'words',
      size: 46,
      color: colours.white,
      outline: { color: colours.violet, width: 10 },
    }),
  );
