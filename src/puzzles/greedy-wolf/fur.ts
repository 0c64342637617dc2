import { between, minus, type Point, plus, type Shape, times, unit } from '../../stage';
import { CELL } from './places';

const colours = { rim: 0xffffff, paw: 0x57517a, shade: 0x77719a, coat: 0xa09bb2, belly: 0xe6e2f5 };
const ROUND = CELL * 0.4;
const WAIST = CELL * 0.68;
/** How far white shows around the wolf. */
const RIM = 5;

type Ball = readonly [middle: Point, radius: number];

/** A bushy tail that curls up. It keeps off the ground below a wolf that stands upright. */
function tailFrom(end: Point, before: Point): Ball[] {
  const out = unit(minus(end, before));
  const away = out.y < -0.5 ? { x: 1, y: 0 } : out;
  const root = plus(end, times(away, CELL * 0.36));
  const tip = plus(root, times(plus(away, { x: 0, y: 1 - away.y / 2 }), CELL * 0.34));
  return [0, 0.25, 0.5, 0.75, 1].map((share, i) => [
    between(root, tip, share),
    [7, 11, 13, 12, 8][i],
  ]);
}

/**
 * The wolf behind its head: a round body for each cell, for how long the wolf is decides what it
 * can reach. All have feet, which show wherever nothing is below them; `stride` from 0 to 1 is
 * where in a step they are.
 */
export function furShapes(
  line: readonly Point[],
  cells: readonly Point[],
  stride: number,
): Shape[] {
  const [before, end] = line.slice(-2);
  const tail = tailFrom(end, before);
  const lift = 7 * Math.sin(Math.PI * stride);
  const feet = cells.flatMap(({ x, y }, i) =>
    [-1, 1].map((side) => {
      const foot = { x: x + side * 11, y: y - 21 + (side > 0 === i % 2 > 0 ? lift : 0) };
      return [{ x: foot.x, y }, foot];
    }),
  );
  const rounds = cells.map((cell): Ball => [plus(cell, { x: 0, y: 3 }), ROUND]);
  const balls = (all: readonly Ball[], fill: number, wider = 0): Shape[] =>
    all.map(([circle, radius]) => ({ circle, radius: radius + wider, fill }));
  const legs = (color: number, width: number): Shape[] =>
    feet.map((leg) => ({ line: leg, stroke: { color, width } }));
  return [
    { line, stroke: { color: colours.rim, width: WAIST + 2 * RIM } },
    ...balls([...rounds, ...tail], colours.rim, RIM),
    ...legs(colours.rim, 15 + 2 * RIM),
    ...balls(tail, colours.shade),
    ...balls(tail.slice(3), colours.belly),
    ...legs(colours.paw, 15),
    { line, stroke: { color: colours.shade, width: WAIST } },
    ...balls(rounds, colours.shade),
    { line, stroke: { color: colours.coat, width: WAIST - 7 }, shift: { x: -1, y: 3 } },
    ...balls(rounds, colours.coat, -3).map((ball) => ({ ...ball, shift: { x: -1, y: 2.5 } })),
    ...cells.map(({ x, y }) => {
      const box = { x: x - 10, y: y - 16, width: 20, height: 26 };
      return { box, corner: 10, fill: colours.belly };
    }),
    ...cells.map(({ x, y }) => {
      const line = [
        { x: x - 15, y: y + 14 },
        { x: x - 9, y: y + 19 },
      ];
      return { line, stroke: { color: colours.rim, width: 5 }, alpha: 0.5 };
    }),
  ];
}
