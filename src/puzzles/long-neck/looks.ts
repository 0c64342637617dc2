import { ellipse } from '../../kit/strokes';
import { Component, drawing, Node, type Point, type Shape, stage } from '../../stage';

const SKIN = 0xa6d94f;
const EDGE = 0x5f9a2f;
const FOLD = 0x86bd3a;
const HALF = 44;

/** Neck with folds in it; `bottom` is its lower end. */
export function tube(height: number, bottom: number): Shape[] {
  const box = { x: -HALF, y: bottom, width: 2 * HALF, height };
  const folds = Array.from({ length: Math.floor(height / 34) }, (_, i): Shape => {
    const y = bottom + (i + 0.5) * 34;
    const line = [-HALF + 12, 0, HALF - 12].map((x) => ({ x, y: x === 0 ? y - 8 : y }));
    return { line, stroke: { color: FOLD, width: 8 } };
  });
  return [
    { box, corner: 14, fill: SKIN, stroke: { color: EDGE, width: 10 } },
    {
      box: { x: 14 - HALF, y: bottom + 8, width: 14, height: height - 16 },
      corner: 7,
      fill: 0xc9ee7d,
    },
    ...folds,
  ];
}

/** A piece that is still to be caught. */
export function loose(height: number): Shape[] {
  const box = { x: -HALF, y: -height / 2, width: 2 * HALF, height };
  return [
    { box, corner: 14, stroke: { color: 0xffffff, width: 30 } },
    ...tube(height, -height / 2),
  ];
}

/** A dashed line below a piece. */
export function plumb(piece: Node): void {
  const line = [-100, -3000].map((y) => ({ x: 0, y }));
  const stroke = { color: 0xffffff, width: 14, dash: [34, 40] } as const;
  piece.append(drawing({ name: 'plumb', opacity: 190 }, { line, stroke }));
}

/** A leg that paddles in the air. */
class Paddle extends Component<{ late: number }> {
  override start(): void {
    const { node } = this;
    this.after(this.given.late, () =>
      node
        .tween()
        .to(0.16, { angle: 24 }, 'sineInOut')
        .to(0.16, { angle: -24 }, 'sineInOut')
        .forever(),
    );
  }
}

const leg = (x: number, i: number): Node =>
  drawing(
    { name: 'leg', x, y: -118, order: -1 },
    {
      box: { x: -34, y: -86, width: 68, height: 100 },
      corner: 30,
      fill: SKIN,
      stroke: { color: EDGE, width: 10 },
    },
  ).add(Paddle, { late: 0.08 * i + 0.02 * stage.random() });

const arc = (wide: number, high: number, from: number, to: number): Point[] =>
  ellipse({ x: 0, y: -130 }, wide, high, from, to - from);

/** The shell with its legs; the neck comes out of its top. */
export function body(): Node {
  const plate = { color: 0x8fdc6a, width: 13 };
  const shell = drawing(
    { name: 'shell' },
    { polygon: arc(190, 150, 0, 180), fill: 0x35908a, stroke: { color: 0x1f6a66, width: 12 } },
    { line: arc(135, 100, 20, 160), stroke: plate },
    ...[-62, 62].map((x): Shape => {
      const line = [
        { x, y: -40 },
        { x: 1.35 * x, y: -118 },
      ];
      return { line, stroke: plate };
    }),
    {
      box: { x: -200, y: -146, width: 400, height: 34 },
      corner: 17,
      fill: 0xf3d38a,
      stroke: { color: 0xb98a3f, width: 9 },
    },
  );
  return new Node('body', {}, ...[-140, -60, 60, 140].map(leg), shell);
}

export const head = (): Shape[] => [
  { circle: { x: 0, y: 0 }, radius: 92, fill: SKIN, stroke: { color: 0xffffff, width: 26 } },
  { circle: { x: 0, y: 0 }, radius: 92, fill: SKIN, stroke: { color: EDGE, width: 10 } },
  { circle: { x: -34, y: 48 }, radius: 20, fill: 0xd6f49a },
];
