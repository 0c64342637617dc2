import { wooden } from '../../kit/bodies';
import {
  type Box,
  between,
  direction,
  distance,
  drawing,
  type Node,
  plus,
  type Shape,
  turned,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';

export type Spot = readonly [x: number, y: number];

const pointAt = ([x, y]: Spot) => ({ x, y });

/** Lies from one place to the other, with its shady side down or to the right. */
function plate(
  name: string,
  [from, to]: readonly [Spot, Spot],
  height: number,
  look: (box: Box) => Shape[],
): Node {
  const [a, b] = [pointAt(from), pointAt(to)];
  const angle = ((direction(a, b) + 269.9) % 180) - 89.9;
  const width = distance(a, b);
  const shapes = look({ x: -width / 2, y: -height / 2, width, height });
  const props = { name, ...between(a, b, 0.5), angle, width, height, order: 2 };
  return drawing(props, ...shapes).add(Body, { type: 'static' });
}

const bouncy = { restitution: 1, friction: 0 };

/** Knives stick in it. */
export const wood = (...ends: [Spot, Spot]): Node => plate('wood', ends, 26, wooden).add(Collider);

/** With its lip at the lower edge. */
const glossy = ({ x, y, width, height }: Box, lip: number, fill: number, rim = fill): Shape[] => [
  { box: { x, y, width, height }, corner: 10, fill: lip },
  { box: { x, y: y + 6, width, height: height - 6 }, corner: 9, fill: rim },
  { box: { x: x + 3, y: y + 8, width: width - 6, height: height - 11 }, corner: 6, fill },
];

/** A ray of light that leans over something. */
const gleam = (x: number, half: number, { y, height }: Box): Shape => {
  const [low, high] = [y + 8, y + height - 3];
  const polygon = [
    { x: x - half - 6, y: low },
    { x: x + half - 6, y: low },
    { x: x + half + 6, y: high },
    { x: x - half + 6, y: high },
  ];
  return { polygon, fill: 0xffffff, alpha: 0.8 };
};

/** The middles of equal parts, each about that long. */
function middles({ x, width }: Box, length: number): number[] {
  const count = Math.max(1, Math.round(width / length));
  return Array.from({ length: count }, (_, i) => x + (width * (i + 0.5)) / count);
}

/** Knives bounce off it. */
export const steel = (...ends: [Spot, Spot]): Node =>
  plate('steel', ends, 34, (box) => [
    ...glossy(box, 0x5f7fc4, 0xa9c4f2, 0xeef4ff),
    ...middles(box, 110).flatMap((x) => [gleam(x, 7, box), gleam(x + 17, 3, box)]),
  ]).add(Collider, bouncy);

const arrow = (x: number, way: 1 | -1): Shape => {
  const line = [
    { x: x - 5 * way, y: -7 },
    { x: x + 5 * way, y: 2 },
    { x: x - 5 * way, y: 11 },
  ];
  return { line, stroke: { color: 0xffffff, width: 6 } };
};

/** Knives bounce off it faster than they came. */
export const speedBar = (...ends: [Spot, Spot]): Node =>
  plate('jiasutiao', ends, 34, (box) => [
    ...glossy(box, 0x8f1d10, 0xd9301c),
    ...middles(box, 44).map((x) => arrow(x, 1)),
  ]).add(Collider, bouncy);

/** A block that is gone once something has bounced off it. */
export const brittle = (...ends: [Spot, Spot]): Node =>
  plate('xiaoshi', ends, 56, (box) => {
    const crack = [
      { x: -20, y: 20 },
      { x: -6, y: 6 },
      { x: 8, y: 8 },
      { x: 20, y: -12 },
    ];
    return [
      ...glossy(box, 0x1c7f72, 0x3cc9b0, 0xa9f0e0),
      { line: crack, stroke: { color: 0x1c7f72, width: 5 } },
    ];
  }).add(Collider, bouncy);

/** The same; it also makes two knives of one. */
export const splitter = (...ends: [Spot, Spot]): Node =>
  plate('fenlie', ends, 56, (box) => [
    ...glossy(box, 0xd4770f, 0xffc531, 0xffe78a),
    arrow(-18, -1),
    arrow(18, 1),
  ]).add(Collider, bouncy);

/** Breaks into pieces that fly apart. */
export function shatter(block: Node): void {
  const fill = block.name === 'fenlie' ? 0xffc531 : 0x3cc9b0;
  for (const x of middles({ x: -block.width / 2, y: 0, width: block.width, height: 0 }, 24)) {
    const at = plus(block, turned({ x, y: 0 }, block.angle));
    const box = { x: -10, y: -10, width: 20, height: 20 };
    const piece = drawing({ ...at, angle: 3 * x, order: 3 }, { box, corner: 5, fill });
    block.parent?.append(piece);
    piece
      .tween()
      .together(
        (part) => part.by(0.5, { x: x / 2, angle: 200, y: -120 }, 'quadIn'),
        (part) => part.to(0.5, { opacity: 0 }),
      )
      .call(() => piece.destroy());
  }
  block.destroy();
}
