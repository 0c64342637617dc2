import { cellPlace, type Point } from '../../stage';

/** A board of square cells, numbered row by row from the upper left. */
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

const columnOf = (grid: Grid, cell: number): number => cell % grid.columns;
const rowOf = (grid: Grid, cell: number): number => Math.floor(cell / grid.columns);

/** The cells that share a side with it: right, left, below, above. */
export const nextTo = (grid: Grid, cell: number): number[] =>
  [
    columnOf(grid, cell) < grid.columns - 1 ? cell + 1 : -1,
    columnOf(grid, cell) > 0 ? cell - 1 : -1,
    cell + grid.columns < grid.signs.length ? cell + grid.columns : -1,
    cell - grid.columns,
  ].filter((other) => other >= 0);

/** The cells that share only a corner with it. */
export const acrossFrom = (grid: Grid, cell: number): number[] =>
  nextTo(grid, cell)
    .filter((other) => rowOf(grid, other) !== rowOf(grid, cell))
    .flatMap((other) =>
      nextTo(grid, other).filter((far) => rowOf(grid, far) === rowOf(grid, other)),
    );

/** The middle of a cell; the board's own middle is (0, 0). */
export const placeOf = (grid: Grid, cell: number, pitch: number): Point =>
  cellPlace(columnOf(grid, cell), rowOf(grid, cell), { ...grid, width: pitch });

/** The cell under a point, -1 beside the board. */
export function cellAt(grid: Grid, { x, y }: Point, pitch: number): number {
  const column = Math.floor(x / pitch + grid.columns / 2);
  const row = Math.floor(grid.rows / 2 - y / pitch);
  const inside = column >= 0 && column < grid.columns && row >= 0 && row < grid.rows;
  return inside ? column + row * grid.columns : -1;
}
