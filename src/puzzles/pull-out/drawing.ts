import type { Point } from '../../stage';

/** The middle of the desk, and its surface. */
export const MIDDLE = 375;
export const DESK = 262;

/** Everything falls this many times faster than in the open: towers are to feel heavy. */
export const WEIGHT = 2;

/** Room for a tower with whoever stands on it. */
const HIGHEST = 790;
const LARGEST_CELL = 100;
/** No tower may be wider: fingers need room beside it, but less where nothing must get out. */
export const COUNT_WIDTH = 480;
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
        ...{ letter, cell, width, height },
        x: MIDDLE + (left - columns / 2) * cell + width / 2,
        y: DESK + (rows.length - 1 - bottom) * cell + height / 2,
      });
    });
  });
  return pieces;
}

/** How far a finger gets to either side. */
const EDGES = { [-1]: 20, 1: 730 };

/**
 * Where a pull begins, and how far to the side it goes: "a<" takes the block out to the left, "a>2"
 * moves it by two cells.
 */
export function readPull(pieces: readonly Piece[], pull: string): Point & { far: number } {
  const [, name, side, cells] = /^(\w)([<>])(.*)$/.exec(pull) ?? [];
  const piece = pieces.find(({ letter }) => letter === name);
  if (!piece) throw new Error(`there is no block for "${pull}"`);
  const { x, y, cell } = piece;
  const way = side === '<' ? -1 : 1;
  return { x, y, far: cells ? way * Number(cells) * cell : EDGES[way] - x };
}
