import type { Point } from '../../stage';

/** The middle of the desk, and its surface. */
export const MIDDLE = 375;
export const DESK = 262;

/** Everything falls this many times faster than in the open: towers are to feel heavy. */
export const WEIGHT = 2;

/** Room for a tower with whoever stands on it. */
const HIGHEST = 790;
const LARGEST_CELL = 96;
/** No tower may be wider: fingers need room beside it, but less where nothing must get out. */
export const COUNT_WIDTH = 500;
export const HUNT_WIDTH = 640;

/** One thing in a drawing: a letter, and the rectangle that its cells fill; x and y are its middle. */
export interface Piece extends Point {
  letter: string;
  width: number;
  height: number;
  /** The size of a cell. */
  cell: number;
}

/** Those lead down to the right or left, from corner to corner of their cells. */
const SLOPES: Readonly<Record<string, number>> = { '\\': 1, '/': -1 };

/**
 * Reads a tower that is drawn in letters, one for each cell and a dot for air. Equal letters that
 * touch are one piece. The last row stands on the desk. The cells are as large as fits.
 */
export function readTower(drawing: string, widest: number): Piece[] {
  const rows = drawing
    .trim()
    .split('\n')
    .map((row) => row.trim());
  const columns = rows[0].length;
  const cell = Math.floor(Math.min(LARGEST_CELL, HIGHEST / rows.length, widest / columns));
  const at = (row: number, column: number) => rows[row]?.[column];
  const seen = new Set<string>();
  const pieces: Piece[] = [];
  rows.forEach((row, top) => {
    [...row].forEach((letter, first) => {
      if (letter === '.' || seen.has(`${top} ${first}`)) return;
      let [last, bottom] = [first, top];
      const slope = SLOPES[letter];
      if (slope) while (at(bottom + 1, first + slope * (bottom + 1 - top)) === letter) bottom++;
      else {
        while (at(top, last + 1) === letter) last++;
        while (at(bottom + 1, first) === letter) bottom++;
      }
      for (let y = top; y <= bottom; y++)
        for (let x = first; x <= last; x++) seen.add(`${y} ${x + (slope ?? 0) * (y - top)}`);
      const height = (bottom - top + 1) * cell;
      const width = slope ? height : (last - first + 1) * cell;
      const left = slope === -1 ? first + 1 - width / cell : first;
      pieces.push({
        letter,
        cell,
        width,
        height,
        x: MIDDLE + (left - columns / 2) * cell + width / 2,
        y: DESK + (rows.length - 1 - bottom) * cell + height / 2,
      });
    });
  });
  // Air beside it doesn't push it out of the middle.
  const sides = pieces.flatMap(({ x, width }) => [x - width / 2, x + width / 2]);
  const shift = MIDDLE - (Math.min(...sides) + Math.max(...sides)) / 2;
  return pieces.map((piece) => ({ ...piece, x: piece.x + shift }));
}

/** How far a finger gets to either side. */
const EDGES = { left: 20, right: 730 };

const ways: Readonly<Record<string, Point>> = {
  '<': { x: -1, y: 0 },
  '>': { x: 1, y: 0 },
  '^': { x: 0, y: 1 },
  v: { x: 0, y: -1 },
};

/**
 * Where a finger takes a block, seen from the block's middle: "a<" takes it out to the left, "a^2>3"
 * lifts it by two cells and carries it three to the right.
 */
export function readPull(pieces: readonly Piece[], pull: string): { piece: Piece; way: Point[] } {
  const piece = pieces.find(({ letter }) => letter === pull[0]);
  if (!piece) throw new Error(`there is no block for "${pull}"`);
  const way: Point[] = [{ x: 0, y: 0 }];
  for (const [, side, cells] of pull.matchAll(/([<>^v])([\d.]*)/g)) {
    const { x, y } = way[way.length - 1];
    const edge = (side === '<' ? EDGES.left : EDGES.right) - piece.x;
    const far = Number(cells) * piece.cell;
    way.push(cells ? { x: x + ways[side].x * far, y: y + ways[side].y * far } : { x: edge, y });
  }
  return { piece, way };
}
