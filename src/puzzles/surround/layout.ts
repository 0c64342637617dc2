import { type Grid, isHole, spotOf } from '../../kit/board';
import type { Point } from '../../stage';
import { middleOf, ROW } from './runner';

/** The tray reaches from edge to edge of the page. */
const WIDTH = 684;
const LARGEST = 90;

/** Where the cells lie around the board's middle, and how far from each other in a row. */
export function rowsLayout(grid: Grid): { pitch: number; places: Point[] } {
  const { columns, rows } = grid;
  const pitch = Math.min(LARGEST, Math.floor(WIDTH / (columns + 0.5)));
  const places = grid.signs.map((_, cell) => {
    const { x, y } = middleOf(grid, cell);
    return { x: (x - columns / 2 + 0.25) * pitch, y: (((rows - 1) * ROW) / 2 - y) * pitch };
  });
  return { pitch, places };
}

/** From column to column, and from cell to cell in them. */
const COLUMN = 65;
export const CELL = 76;

/** The same for cells in columns; null where the board has none. */
export function columnsLayout(grid: Grid): (Point | null)[] {
  return grid.signs.map((_, cell) => {
    const { x, y } = spotOf(grid, cell);
    if (isHole(grid, cell)) return null;
    return { x: (x - (grid.columns - 1) / 2) * COLUMN, y: (((grid.rows - 1) / 2 - y) * CELL) / 2 };
  });
}
