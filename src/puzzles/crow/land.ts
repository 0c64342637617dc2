/*
 * Draws the landscape of the crow level. Hand-set points become a curve in `smooth`, and `below`
 * closes that curve down to a floor so that it can be filled. Copies shifted down by `lowered` are
 * painted over the first one, which leaves a strip of the earlier colour as an edge. `ground`
 * stacks these shapes from far to near, while `sky` and `nightMask` make the layers that go with
 * it.
 */
import { background, colours } from '../../framework/parts';
import {
  Component,
  clamp,
  drawing,
  Node,
  type Point,
  type Shape,
  sprite,
  stage,
} from '../../stage';

/** Where the river is, from the left edge to the hill. */
const farBank: [number, number][] = [
  [-400, 22],
  [-250, 44],
  [-60, 34],
  [120, 56],
  [260, 48],
  [400, 66],
];
/**
 * It has to stay below `farBank`, since the gap between the two is the river: at the left edge
 * from about 22 down to -138.
 */
const nearBank: [number, number][] = [
  [-400, -138],
  [-260, -98],
  [-90, -74],
  [100, -48],
  [400, -48],
];
/** It hides the river to the right of the crow: whoever swipes to water swipes the right way. */
const hill: [number, number][] = [
  [90, -120],
  [150, -20],
  [200, 52],
  [280, 100],
  [400, 112],
];

/** A smooth line through the points. */
function smooth(points: readonly [number, number][]): Point[] {
  // Each stretch needs a neighbour on both sides, so an index past an end gives the end point
  // again: of six points, at(-1) is the first and at(6) the last.
  const at = (i: number) => points[clamp(i, 0, points.length - 1)];
  // Stretch i runs from point i to point i + 1 in 9 samples, so six points give 5 * 9 = 45. Inner
  // points come twice, as an end and as a start. Fewer than two points give an empty line, and
  // `below` needs a line that isn't empty.
  return points.slice(1).flatMap((_, i) =>
    Array.from({ length: 9 }, (_, step) => {
      const t = step / 8;
      const mix = (k: 0 | 1) => {
        // A Catmull-Rom spline: it runs from b at t = 0 to c at t = 1, while a and d only bend it.
        // For 0, 10, 20, 30 and t = 0.5 it gives (20 + 10 + 0 + 0) / 2 = 15.
        const [a, b, c, d] = [at(i - 1)[k], at(i)[k], at(i + 1)[k], at(i + 2)[k]];
        return (
          (2 * b +
            (c - a) * t +
            (2 * a - 5 * b + 4 * c - d) * t * t +
            (3 * b - a - 3 * c + d) * t ** 3) /
          2
        );
      };
      return { x: mix(0), y: mix(1) };
    }),
  );
}

const lowered = (line: readonly Point[], by: number): Point[] =>
  line.map(({ x, y }) => ({ x, y: y - by }));

/**
 * The line has to run from left to right: the outline goes on from its last point straight down to
 * the floor, and back under the first.
 */
const below = (line: readonly Point[], floor: number, fill: number): Shape => ({
  polygon: [...line, { x: line[line.length - 1].x, y: floor }, { x: line[0].x, y: floor }],
  fill,
});

const ripple = (x: number, y: number, length: number): Shape => ({
  line: [
    { x, y },
    { x: x + length, y: y + 3 },
  ],
  stroke: { color: colours.white, width: 6 },
  alpha: 0.75,
});

/** The water glitters as it flows. */
class Flow extends Component {
  override start(): void {
    this.node.tween().to(1.6, { x: 34 }, 'sineInOut').to(1.6, { x: 0 }, 'sineInOut').forever();
  }
}

/** Hills, a river from edge to edge, and the meadow before it. */
export function ground(): Node {
  const [far, near] = [smooth(farBank), smooth(nearBank)];
  const hills = smooth([
    [-400, 96],
    [-200, 134],
    [0, 84],
    [180, 118],
    [400, 76],
  ]);
  const front = smooth([
    [-400, -420],
    [-150, -384],
    [120, -410],
    [400, -376],
  ]);
  const ripples = drawing(
    {},
    ripple(-330, -40, 60),
    ripple(-120, -8, 44),
    ripple(-40, -42, 70),
    ripple(50, 10, 50),
    ripple(-250, 8, 40),
  ).add(Flow);
  // The height steps down by 37 and starts again after three: -190, -227, -264, -190.
  const tufts = [-330, -170, 60, 330].map((x, i) =>
    sprite('things/grass', { x, y: -190 - 37 * (i % 3), height: 38 }),
  );
  // The ripples stand between the two drawings, over the water but under the near bank and the
  // hill.
  return new Node(
    'ground',
    {},
    drawing(
      {},
      below(hills, -900, 0xc4edab),
      below(far, -900, 0x8fd064),
      below(lowered(far, 10), -900, 0x3aa5e8),
      below(lowered(far, 26), -900, 0x5fc3f5),
    ),
    ripples,
    drawing(
      {},
      below(near, -900, 0xd9b06f),
      below(lowered(near, 12), -900, 0x8fd35e),
      below(lowered(near, 26), -900, 0xa4e06d),
      below(smooth(hill), -900, 0x8fd35e),
      below(lowered(smooth(hill), 14), -900, 0xa4e06d),
      below(front, -900, 0x92d660),
    ),
    ...tufts,
  );
}

/** Drifts a little. */
const cloud = (x: number, y: number, height: number): Node =>
  sprite('things/cloud', { x, y, height, opacity: 210 }).add(Flow);

export const sky = (): Node =>
  new Node('sky', {}, background('meadow'), cloud(-150, 400, 96), cloud(90, 250, 60));

/** Dims everything when night falls. */
export const nightMask = (): Node =>
  drawing(
    { name: 'mask', opacity: 0, order: 4 },
    {
      box: { x: -400, y: -stage.height, width: 800, height: 2 * stage.height },
      fill: colours.night,
      alpha: 0.5,
    },
  );
