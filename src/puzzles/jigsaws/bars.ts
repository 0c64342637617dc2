import { cellsWith, readGrid, spotOf } from '../../kit/board';
import {
  type Box,
  boxAround,
  cornersOf,
  drawing,
  minus,
  type Node,
  type Shape as Picture,
  type Point,
  plus,
  times,
} from '../../stage';
import type { JigsawPiece } from './jigsaws';
import type { Laid } from './shape';

const CELL = 110;
/** Pieces may lie across each other by so much. */
const SLACK = 10;

const sides: [Point, Point][] = [
  [
    { x: -1, y: -1 },
    { x: 1, y: -1 },
  ],
  [
    { x: 1, y: -1 },
    { x: 1, y: 1 },
  ],
  [
    { x: 1, y: 1 },
    { x: -1, y: 1 },
  ],
  [
    { x: -1, y: 1 },
    { x: -1, y: -1 },
  ],
];

const keyOf = ({ x, y }: Point) => `${Math.round(x)} ${Math.round(y)}`;

/** The line around cells that hang together and have no hole, given by their middles. */
function lineAround(cells: readonly Point[]): Point[] {
  const next = new Map<string, Point>();
  const taken = new Set(cells.map(keyOf));
  for (const cell of cells)
    for (const [from, to] of sides) {
      const beyond = plus(cell, times(plus(from, to), CELL / 2));
      if (taken.has(keyOf(beyond))) continue;
      next.set(keyOf(plus(cell, times(from, CELL / 2))), plus(cell, times(to, CELL / 2)));
    }
  const line: Point[] = [];
  let [, at] = [...next][0];
  while (line.length < next.size) {
    line.push(at);
    at = next.get(keyOf(at)) ?? at;
  }
  const isBend = (p: Point, i: number) => {
    const before = line.at(i - 1) ?? p;
    const after = line[(i + 1) % line.length];
    return before.x !== after.x && before.y !== after.y;
  };
  return line.filter(isBend);
}

const square = ({ x, y }: Point, size: number, lift = 0): Box => ({
  x: x - size / 2,
  y: y - size / 2 + lift,
  width: size,
  height: size,
});

/** Chocolate with a raised square on each cell. */
function chocolate(cells: readonly Point[], outline: readonly Point[]): Node {
  const edge = { color: 0x8d5238, width: 10 };
  const squares = cells.flatMap((cell): Picture[] => [
    { box: square(cell, 92), corner: 16, fill: 0x743f30 },
    { box: square(cell, 84, 4), corner: 15, fill: 0xb97849 },
    { box: square(cell, 66, 4), corner: 12, fill: 0xa2633d },
  ]);
  const inner = outline.map((p) => times(p, 0.985));
  return drawing(
    { name: 'chocolate' },
    { polygon: inner, fill: 0x8d5238, stroke: edge },
    ...squares,
  );
}

/** Pieces of a bar, each of the cells that bear its letter, and how they lie in the tray. */
export function bars(whole: string, trays: Readonly<Record<string, Laid>>): JigsawPiece[] {
  const grid = readGrid(whole);
  const last = { x: grid.columns - 1, y: grid.rows - 1 };
  return Object.entries(trays).map(([name, tray]) => {
    const spots = cellsWith(grid, name).map((cell) => {
      const { x, y } = minus(spotOf(grid, cell), times(last, 0.5));
      return { x: x * CELL, y: -y * CELL };
    });
    const { x, y, width, height } = boxAround(spots);
    const middle = { x: x + width / 2, y: y + height / 2 };
    const cells = spots.map((spot) => minus(spot, middle));
    const outline = lineAround(cells);
    const solid = cells.map((cell) => cornersOf(square(cell, CELL - 2 * SLACK)));
    return {
      name,
      shape: { outline, solid },
      picture: () => chocolate(cells, outline),
      tray,
      goal: { ...middle, angle: 0, mirrored: false },
      canMirror: true,
    };
  });
}
