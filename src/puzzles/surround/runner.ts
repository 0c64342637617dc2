import { cellIn, cellsWith, cellWith, type Grid, spotOf } from '../../kit/board';
import type { Rules } from '../../kit/turns';
import type { Point } from '../../stage';
import { riskOf } from './risk';

/** A board of hexagons in rows, of which every second one is shifted to the right by half a cell. */
export interface Hexes {
  grid: Grid;
  /** The cells beside each, from the upper left on row by row. */
  beside: readonly (readonly number[])[];
  edge: readonly number[];
  /** Between two cells: squared, and in whole numbers, so that what is equally far is equal. */
  away(a: number, b: number): number;
}

/** Rows lie nearer to each other than the cells in them. */
export const ROW = 0.9;

/** The middle of a cell, in cells to the right of the first one and down from it. */
export function middleOf(grid: Grid, cell: number): Point {
  const { x, y } = spotOf(grid, cell);
  return { x: x + (y % 2) / 2, y: y * ROW };
}

export function hexes(grid: Grid): Hexes {
  const cells = grid.signs.map((_, cell) => cell);
  const beside = cells.map((cell) => {
    const { x, y } = spotOf(grid, cell);
    const left = y % 2 === 0 ? x - 1 : x;
    const spots = [
      ...[left, left + 1].map((column) => ({ x: column, y: y - 1 })),
      ...[x - 1, x + 1].map((column) => ({ x: column, y })),
      ...[left, left + 1].map((column) => ({ x: column, y: y + 1 })),
    ];
    return spots.map((spot) => cellIn(grid, spot)).filter((other) => other >= 0);
  });
  const middles = cells.map((cell) => middleOf(grid, cell));
  const { columns, rows } = grid;
  return {
    grid,
    beside,
    edge: cells.filter((cell) => {
      const { x, y } = spotOf(grid, cell);
      return x === 0 || y === 0 || x === columns - 1 || y === rows - 1;
    }),
    away(a, b) {
      const x = middles[a].x - middles[b].x;
      const y = middles[a].y - middles[b].y;
      return Math.round(100 * (x * x + y * y));
    },
  };
}

export interface Hunt {
  runner: number;
  /** Where blockers stand, in the order in which they came. */
  blocked: readonly number[];
  /** The latest cells to which he has run, oldest first. */
  past: readonly number[];
  end?: 'caught' | 'out' | 'late';
}

/** Where he runs now; nowhere when he is caught. He makes for the nearest way out and never thinks ahead. */
export function flight(
  { beside, edge, away }: Hexes,
  { runner, blocked, past }: Hunt,
): number | undefined {
  const isFree = (cell: number) => cell !== runner && !blocked.includes(cell);
  const nearest = (cells: readonly number[]) =>
    cells.reduce((best, cell) => (away(runner, cell) < away(runner, best) ? cell : best));
  const exits = edge.filter(isFree);
  const target = nearest(exits.length > 0 ? exits : blocked);
  // Without a way out he keeps away from the nearest blocker.
  const worth = (cell: number) => away(cell, target) * (exits.length > 0 ? 1 : -1);
  let choice: number | undefined;
  for (const cell of beside[runner].filter(isFree)) {
    if (choice === undefined || edge.includes(cell)) choice = cell;
    else if (worth(cell) < worth(choice) && !past.includes(cell)) choice = cell;
    else if (past.includes(choice)) choice = cell;
  }
  return choice;
}

export interface Chase {
  grid: Grid;
  /** So many blockers can be set. */
  most?: number;
}

/** He would rather not go back to his latest cells. */
const MEMORY = 4;

/** The player sets a blocker on a free cell, and the runner takes a step. */
export function hunting({ grid, most = Infinity }: Chase): Rules<Hunt, number> & { board: Hexes } {
  const board = hexes(grid);
  const standing = cellsWith(grid, '#');
  return {
    board,
    start: { runner: cellWith(grid, 'S'), blocked: standing, past: [] },
    *turns({ runner, blocked }) {
      for (const cell of grid.signs.keys())
        if (cell !== runner && !blocked.includes(cell)) yield cell;
    },
    after(hunt, cell) {
      const next = { ...hunt, blocked: [...hunt.blocked, cell] };
      const goal = flight(board, next);
      if (goal === undefined) return { ...next, end: 'caught' };
      if (next.blocked.length - standing.length >= most) return { ...next, end: 'late' };
      const there = { ...next, runner: goal, past: [...hunt.past, goal].slice(-MEMORY) };
      return board.edge.includes(goal) ? { ...there, end: 'out' } : there;
    },
    verdict: ({ end }) => end && (end === 'caught' ? 'won' : 'lost'),
    key: ({ runner, blocked, past }) => [runner, ...past, ...[...blocked].sort()].join(),
    danger: ({ runner, blocked }) => riskOf(board.beside, runner, blocked, board.edge),
  };
}
