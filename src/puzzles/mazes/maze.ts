import { type Grid, nextTo, placeOf } from '../../kit/board';
import type { Point } from '../../stage';

/** Between the middles of two cells. */
export const PITCH = 100;

export interface Maze extends Grid {
  /** Straight pieces of wall between corners of cells. */
  readonly walls: readonly (readonly [Point, Point])[];
  /** For each cell the neighbours without a wall between. */
  readonly doors: readonly (readonly number[])[];
}

/**
 * Reads a maze as it is drawn, with the signs of what stands in the cells:
 *
 *     +--+--+
 *     |a    |
 *     +  +--+
 *     |    A|
 *     +--+--+
 */
export function readMaze(drawing: string): Maze {
  const lines = drawing
    .trim()
    .split('\n')
    .map((line) => line.trim());
  const columns = (lines[0].length - 1) / 3;
  const rows = (lines.length - 1) / 2;
  const signs = Array.from({ length: columns * rows }, (_, cell) => {
    const start = 3 * (cell % columns) + 1;
    return lines[2 * Math.floor(cell / columns) + 1].slice(start, start + 2).trim();
  });
  const grid = { columns, rows, signs };
  // Upper left corner of the cell in that column and row.
  const corner = (column: number, row: number): Point => ({
    x: (column - columns / 2) * PITCH,
    y: (rows / 2 - row) * PITCH,
  });
  const across = Array.from({ length: rows + 1 }, (_, row) =>
    runs(columns, (column) => lines[2 * row][3 * column + 1] === '-').map(
      ([from, to]) => [corner(from, row), corner(to, row)] as const,
    ),
  );
  const upright = Array.from({ length: columns + 1 }, (_, column) =>
    runs(rows, (row) => lines[2 * row + 1][3 * column] === '|').map(
      ([from, to]) => [corner(column, from), corner(column, to)] as const,
    ),
  );
  const isOpen = (a: number, b: number): boolean => {
    const [first, second] = [Math.min(a, b), Math.max(a, b)];
    const [column, row] = [second % columns, Math.floor(second / columns)];
    return second - first === 1
      ? lines[2 * row + 1][3 * column] !== '|'
      : lines[2 * row][3 * column + 1] !== '-';
  };
  return {
    ...grid,
    walls: [...across, ...upright].flat(),
    doors: signs.map((_, cell) => nextTo(grid, cell).filter((other) => isOpen(cell, other))),
  };
}

/** Stretches of numbers below `length` for which the test holds, as [first, behind the last]. */
function runs(length: number, holds: (i: number) => boolean): [number, number][] {
  const found: [number, number][] = [];
  for (let i = 0; i < length; i++) {
    const last = found[found.length - 1];
    if (!holds(i)) continue;
    if (last?.[1] === i) last[1]++;
    else found.push([i, i + 1]);
  }
  return found;
}

export const placeIn = (maze: Maze, sign: string): Point =>
  placeOf(maze, maze.signs.indexOf(sign), PITCH);
