import { type Grid, nextTo, placeOf } from '../../kit/board';
import type { Point } from '../../stage';

/** A board with walls between its cells, and slanted ones across some of them. */
export interface Maze extends Grid {
  /** The drawing: a cell is 4 characters wide and 2 lines high. */
  readonly lines: readonly string[];
}

const WIDE = 4;
const SLANTED = ['/', '\\'];

/**
 * Reads a maze that is drawn in text, from the left edge on. What no way leads to is no part of it,
 * so it can have any outline:
 *
 *         +---+
 *       / | a |
 *     +   +   +
 *     | A     |
 *     +---+---+
 */
export function readMaze(drawing: string): Maze {
  const rows = drawing
    .split('\n')
    .map((line) => line.trimEnd())
    .filter((line) => line);
  const columns = Math.ceil((Math.max(...rows.map((line) => line.length)) - 1) / WIDE);
  const lines = rows.map((line) => line.padEnd(columns * WIDE + 1));
  const odd = lines.filter((_, i) => i % 2 === 1);
  if (lines.length !== 2 * odd.length + 1)
    throw new Error(`The maze has no whole cells:\n${lines.join('\n')}`);
  const signs = odd.flatMap((line) =>
    Array.from({ length: columns }, (_, column) => line[column * WIDE + WIDE / 2]),
  );
  return { columns, rows: odd.length, signs, lines };
}

const inDrawing = (maze: Maze, cell: number): Point => ({
  x: (cell % maze.columns) * WIDE + WIDE / 2,
  y: 2 * Math.floor(cell / maze.columns) + 1,
});

export const isSlanted = (maze: Maze, cell: number): boolean => SLANTED.includes(maze.signs[cell]);

/** From cell to cell: as large as the space for puzzles allows. */
export const pitchOf = ({ columns, rows }: Maze): number =>
  Math.floor(Math.min(128, 676 / columns, 860 / rows));

/** The cells beside it with no wall between. */
export function openTo(maze: Maze, cell: number): number[] {
  const from = inDrawing(maze, cell);
  return nextTo(maze, cell).filter((other) => {
    const to = inDrawing(maze, other);
    return maze.lines[(from.y + to.y) / 2][(from.x + to.x) / 2] === ' ';
  });
}

/** All cells that somebody can walk to. */
function cellsInside(maze: Maze): Set<number> {
  const inside = new Set([maze.signs.findIndex((sign) => /\w/.test(sign))]);
  for (const cell of inside)
    if (!isSlanted(maze, cell)) for (const other of openTo(maze, cell)) inside.add(other);
  return inside;
}

/** The places of crossings in the drawing; the maze's middle is (0, 0). */
const crossing = (maze: Maze, column: number, row: number, pitch: number): Point => {
  const first = placeOf(maze, 0, pitch);
  return { x: first.x + (column - 0.5) * pitch, y: first.y - (row - 0.5) * pitch };
};

/** The outlines of all cells inside; a slanted wall leaves half of one. */
export function floorOf(maze: Maze, pitch: number): Point[][] {
  const inside = cellsInside(maze);
  return [...inside].map((cell) => {
    const [column, row] = [cell % maze.columns, Math.floor(cell / maze.columns)];
    const corners = [
      crossing(maze, column, row, pitch),
      crossing(maze, column + 1, row, pitch),
      crossing(maze, column + 1, row + 1, pitch),
      crossing(maze, column, row + 1, pitch),
    ];
    if (!isSlanted(maze, cell)) return corners;
    const ways = openTo(maze, cell).filter((other) => inside.has(other));
    const [upper, lower] = maze.signs[cell] === '/' ? [0, 2] : [1, 3];
    const beside = upper === 0 ? cell - 1 : cell + 1;
    const isUpper = ways.includes(cell - maze.columns) || ways.includes(beside);
    return corners.filter((_, corner) => corner !== (isUpper ? lower : upper));
  });
}

type Wall = [from: Point, to: Point];

/** Every straight wall from its one end to the other. */
export function wallsOf(maze: Maze, pitch: number): Wall[] {
  const at = (column: number, row: number) => crossing(maze, column, row, pitch);
  const walls: Wall[] = [];
  for (let row = 0; row <= maze.rows; row++)
    for (const { index, 0: run } of maze.lines[2 * row].matchAll(/\+(---\+)+/g))
      walls.push([at(index / WIDE, row), at((index + run.length - 1) / WIDE, row)]);
  for (let column = 0; column <= maze.columns; column++) {
    const down = maze.lines.map((line) => line[column * WIDE]).join('');
    for (const { index, 0: run } of down.matchAll(/\+(\|\+)+/g))
      walls.push([at(column, index / 2), at(column, (index + run.length - 1) / 2)]);
  }
  maze.signs.forEach((sign, cell) => {
    const [column, row] = [cell % maze.columns, Math.floor(cell / maze.columns)];
    if (sign === '/') walls.push([at(column, row + 1), at(column + 1, row)]);
    if (sign === '\\') walls.push([at(column, row), at(column + 1, row + 1)]);
  });
  return walls;
}
