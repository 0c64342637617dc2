import { cutItem } from '../../kit/cut';
import {
  between,
  boxAround,
  distance,
  drawing,
  type Node,
  type Point,
  type Shape,
} from '../../stage';

const GRASS = { face: 0x9fe069, light: 0xc4f08a, blade: 0x62bd4c };
const SAND = 0xffe6a8;
const SOIL = { cut: 0xb9743c, side: 0xc98b55 };
/** Points of each round corner. */
const STEPS = 6;

/** The outline with round corners. */
export function rounded(corners: readonly Point[], radius: number): Point[] {
  return corners.flatMap((corner, i) => {
    const [before, next] = [corners.at(i - 1) as Point, corners[(i + 1) % corners.length]];
    const toward = (other: Point) =>
      between(corner, other, Math.min(0.5, radius / distance(corner, other)));
    const [from, to] = [toward(before), toward(next)];
    return Array.from({ length: STEPS + 1 }, (_, step) => {
      const share = step / STEPS;
      return between(between(from, corner, share), between(corner, to, share), share);
    });
  });
}

const tuft = ({ x, y }: Point): Shape[] =>
  [-10, 0, 10].map((lean) => ({
    line: [
      { x: x + lean / 2, y },
      { x: x + lean, y: y + 20 - Math.abs(lean) / 2 },
    ],
    stroke: { color: GRASS.blade, width: 6 },
    alpha: 0.7,
  }));

/** An island that can be cut, and what is painted on its grass. */
export function ground(outline: Point[], marks: readonly Shape[] = []): Node {
  const { x, y, width, height } = boxAround(outline);
  const shore: Shape[] = [
    { line: outline, closed: true, stroke: { color: GRASS.light, width: 48 } },
    { line: outline, closed: true, stroke: { color: SAND, width: 26 } },
  ];
  const tufts = [0.2, 0.42, 0.61, 0.83, 0.32, 0.74].flatMap((share, i) =>
    tuft({ x: x + width * share, y: y + height * (0.12 + 0.15 * i) }),
  );
  const glades = [0.1, 0.9, 0.35].map((share, i): Shape => {
    const circle = { x: x + width * share, y: y + height * (0.15 + 0.36 * i) };
    return { circle, radius: 150 - 25 * i, fill: GRASS.light, alpha: 0.35 };
  });
  const meadow: Shape = { polygon: outline, fill: GRASS.face };
  const grass = drawing({}, meadow, ...glades, ...tufts, ...marks, ...shore);
  return cutItem('ground', { outline, flesh: SOIL.cut, side: SOIL.side }, grass);
}
