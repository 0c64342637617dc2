import type { Point } from '../../stage';

/** What a letter is made of, in cells: its strokes' middle lines, from its middle and its baseline. */
interface Letter {
  /** Its width in cells. */
  frameSize: number;
  strokes: readonly (readonly Point[])[];
  /** The middle of a dot that falls by itself. */
  dot?: Point;
  /** Between its eyes; on its upper edge when left out. */
  look?: Point;
}

/** Half of a stroke's thickness, in cells. */
export const HALF = 0.18;

/** How high small letters are, and how far long ones reach up and down. */
const HIGH = 1.3;
const TALL = 2;
const DEEP = -0.62;
/** From the middle to a side of letters that take two cells. */
const SIDE = 0.64;

const line = (...places: (readonly [x: number, y: number])[]): Point[] =>
  places.map(([x, y]) => ({ x, y }));

/** Part of an ellipse, in degrees counter-clockwise from the right. */
function curve(x: number, y: number, wide: number, high: number, from: number, to: number) {
  const count = Math.max(3, Math.round(Math.abs(to - from) / 30));
  return Array.from({ length: count + 1 }, (_, i): Point => {
    const turn = ((from + ((to - from) * i) / count) * Math.PI) / 180;
    return { x: x + wide * Math.cos(turn), y: y + high * Math.sin(turn) };
  });
}

const post = (x: number, top: number, bottom = 0) => line([x, top], [x, bottom]);
const ring = curve(0, HIGH / 2, SIDE, HIGH / 2, 0, 360);

/** Up, over and down again. */
const arch = (left: number, right: number) => [
  ...curve((left + right) / 2, HIGH - 0.45, (right - left) / 2, 0.45, 180, 0),
  { x: right, y: 0 },
];

const two = (...strokes: Point[][]): Letter => ({ frameSize: 2, strokes });
const one = (...strokes: Point[][]): Letter => ({ frameSize: 1, strokes });
const three = (...strokes: Point[][]): Letter => ({ frameSize: 3, strokes });

export const alphabet: Readonly<Record<string, Letter>> = {
  a: two(ring, post(SIDE, HIGH)),
  b: two(ring, post(-SIDE, TALL)),
  c: two(curve(0, HIGH / 2, SIDE, HIGH / 2, 50, 310)),
  d: two(ring, post(SIDE, TALL)),
  e: two([{ x: -SIDE, y: HIGH / 2 }, ...curve(0, HIGH / 2, SIDE, HIGH / 2, 0, 310)]),
  f: one(
    [...curve(0.16, TALL - 0.24, 0.2, 0.24, 60, 180), { x: -0.04, y: 0 }],
    [
      { x: -0.22, y: HIGH },
      { x: 0.2, y: HIGH },
    ],
  ),
  g: two(ring, [{ x: SIDE, y: HIGH }, ...curve(0, -0.2, SIDE, 0.42, 0, -140)]),
  h: two(post(-SIDE, TALL), arch(-SIDE, SIDE)),
  i: { ...one(post(0, HIGH)), dot: { x: 0, y: TALL - 0.1 } },
  j: {
    ...one([{ x: 0.12, y: HIGH }, ...curve(-0.08, DEEP + 0.3, 0.2, 0.3, 0, -110)]),
    dot: { x: 0.12, y: TALL - 0.1 },
  },
  k: {
    ...two(post(-SIDE + 0.08, TALL), line([SIDE, HIGH], [-0.5, 0.6], [SIDE, 0])),
    look: { x: -0.5, y: 1.5 },
  },
  l: { ...one(post(0, TALL)), look: { x: 0, y: 1.75 } },
  m: three(post(-1.15, HIGH), arch(-1.15, 0), arch(0, 1.15)),
  n: two(post(-SIDE, HIGH), arch(-SIDE, SIDE)),
  o: two(ring),
  p: two(ring, post(-SIDE, HIGH, DEEP)),
  q: two(ring, post(SIDE, HIGH, DEEP)),
  r: two(post(-0.4, HIGH), curve(0.12, HIGH - 0.45, 0.52, 0.45, 180, 40)),
  s: two([
    ...curve(0, HIGH * 0.75, 0.54, HIGH / 4, 30, 270),
    ...curve(0, HIGH / 4, 0.54, HIGH / 4, 90, -150).slice(1),
  ]),
  t: one(
    [{ x: -0.06, y: TALL - 0.2 }, ...curve(0.14, 0.2, 0.2, 0.2, 180, 280)],
    [
      { x: -0.24, y: HIGH },
      { x: 0.24, y: HIGH },
    ],
  ),
  u: two([{ x: -SIDE, y: HIGH }, ...curve(0, 0.5, SIDE, 0.5, 180, 360)], post(SIDE, HIGH)),
  v: two(line([-SIDE, HIGH], [0, 0], [SIDE, HIGH])),
  w: three(line([-1.15, HIGH], [-0.58, 0], [0, HIGH], [0.58, 0], [1.15, HIGH])),
  x: two(line([-SIDE, HIGH], [SIDE, 0]), line([SIDE, HIGH], [-SIDE, 0])),
  y: {
    ...two(line([-SIDE, HIGH], [0, 0.15]), line([SIDE, HIGH], [-0.32, DEEP])),
    look: { x: 0, y: 0.3 },
  },
  z: two(line([-0.56, HIGH], [0.56, HIGH], [-0.56, 0], [0.56, 0])),
};
