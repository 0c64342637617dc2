import { type Grid, nextCell, nextTo, reachedFrom, spotOf } from '../../kit/board';
import { cellPlace, type Direction, type Point } from '../../stage';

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

function inDrawing(maze: Maze, cell: number): Point {
  const { x, y } = spotOf(maze, cell);
  return { x: x * WIDE + WIDE / 2, y: 2 * y + 1 };
}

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
  const someone = maze.signs.findIndex((sign) => /\w/.test(sign));
  return reachedFrom([someone], (cell) => (isSlanted(maze, cell) ? [] : openTo(maze, cell)));
}

/** The places of crossings in the drawing; the maze's middle is (0, 0). */
const crossing = ({ columns, rows }: Maze, column: number, row: number, pitch: number): Point =>
  cellPlace(column, row, { columns: columns + 1, rows: rows + 1, width: pitch });

/** The outlines of all cells inside; a slanted wall leaves half of one. */
export function floorOf(maze: Maze, pitch: number): Point[][] {
  const inside = cellsInside(maze);
  return [...inside].map((cell) => {
    const { x: column, y: row } = spotOf(maze, cell);
    const corners = [
      crossing(maze, column, row, pitch),
      crossing(maze, column + 1, row, pitch),
      crossing(maze, column + 1, row + 1, pitch),
      crossing(maze, column, row + 1, pitch),
    ];
    if (!isSlanted(maze, cell)) return corners;
    const isOpen = (way: Direction) => {
      const other = nextCell(maze, cell, way);
      return inside.has(other) && openTo(maze, cell).includes(other);
    };
    const [upper, lower] = maze.signs[cell] === '/' ? [0, 2] : [1, 3];
    const isUpper = isOpen('up') || isOpen(upper === 0 ? 'left' : 'right');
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
    const { x: column, y: row } = spotOf(maze, cell);
    if (sign === '/') walls.push([at(column, row + 1), at(column + 1, row)]);
    if (sign === '\\') walls.push([at(column, row), at(column + 1, row + 1)]);
  });
  return walls;
}
