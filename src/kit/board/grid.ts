import { cellPlace, type Direction, directions, minus, type Point, plus } from '../../stage';

/**
 * A board of square cells, numbered row by row from the upper left. -1 stands for no cell: what lies
 * beyond the edge.
 */
export interface Grid {
  readonly columns: number;
  readonly rows: number;
  /** What the drawing shows in each cell. */
  readonly signs: readonly string[];
}

/** Signs that mean the same on every board: no cell at all, and one that can't be walked. */
const HOLE = '_';
const WALL = '#';

/**
 * Reads a board that is drawn in text. Blanks part the signs, so that the drawing has the shape of
 * the board:
 *
 *     _ . . .
 *     . . # .
 */
export function readGrid(drawing: string): Grid {
  const rows = drawing
    .trim()
    .split('\n')
    .map((row) => row.trim().split(/\s+/));
  const columns = rows[0].length;
  const uneven = rows.find((row) => row.length !== columns);
  if (uneven) throw new Error(`A row has another length than the first one: ${uneven.join(' ')}`);
  return { columns, rows: rows.length, signs: rows.flat() };
}

export const cellsWith = (grid: Grid, ...signs: string[]): number[] =>
  grid.signs.flatMap((sign, cell) => (signs.includes(sign) ? [cell] : []));

export const isHole = (grid: Grid, cell: number): boolean => (grid.signs[cell] ?? HOLE) === HOLE;

export const isWall = (grid: Grid, cell: number): boolean => grid.signs[cell] === WALL;

export const walkableCells = (grid: Grid): number[] =>
  grid.signs.flatMap((sign, cell) => (sign === HOLE || sign === WALL ? [] : [cell]));

/** The one cell with that sign. */
export function cellWith(grid: Grid, sign: string): number {
  const cell = grid.signs.indexOf(sign);
  if (cell < 0) throw new Error(`The board has no ${sign}`);
  return cell;
}

/** A cell's column (x) and row (y); both count from 0, rows downwards. */
export const spotOf = ({ columns }: Grid, cell: number): Point => ({
  x: cell % columns,
  y: Math.floor(cell / columns),
});

/** The cell in that column (x) and row (y). */
export const cellIn = ({ columns, rows }: Grid, { x, y }: Point): number =>
  x >= 0 && x < columns && y >= 0 && y < rows ? x + y * columns : -1;

/** The next cell that way: a direction, or any number of columns and rows. */
export const nextCell = (grid: Grid, cell: number, way: Direction | Point): number =>
  cellIn(grid, plus(spotOf(grid, cell), typeof way === 'string' ? directions[way] : way));

/** How many columns and rows lead from one cell to another. */
export const stepTo = (grid: Grid, from: number, to: number): Point =>
  minus(spotOf(grid, to), spotOf(grid, from));

const around = (grid: Grid, cell: number, ways: readonly (Direction | Point)[]): number[] =>
  ways.map((way) => nextCell(grid, cell, way)).filter((other) => other >= 0);

/** The cells that share a side with it. */
export const nextTo = (grid: Grid, cell: number): number[] =>
  around(grid, cell, ['right', 'left', 'down', 'up']);

const diagonals = [1, -1].flatMap((y) => [1, -1].map((x) => ({ x, y })));

/** The cells that share only a corner with it. */
export const acrossFrom = (grid: Grid, cell: number): number[] => around(grid, cell, diagonals);

/** The middle of a cell; the board's own middle is (0, 0). */
export function placeOf(grid: Grid, cell: number, pitch: number): Point {
  const { x, y } = spotOf(grid, cell);
  return cellPlace(x, y, { ...grid, width: pitch });
}

/** The cell under a point. */
export const cellAt = (grid: Grid, { x, y }: Point, pitch: number): number =>
  cellIn(grid, {
    x: Math.floor(x / pitch + grid.columns / 2),
    y: Math.floor(grid.rows / 2 - y / pitch),
  });
