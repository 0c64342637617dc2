import type { Move } from '../../shell/solution';
import type { Point } from '../../stage';
import { pitchOf } from './Board';
import { type Grid, nextTo, placeOf, walkableCells } from './grid';
import { reachedFrom } from './search';

/** One of the strokes that together must cover a board. */
export interface Stroke {
  start: number;
  /** Where it must stop; anywhere unless given. */
  end?: number;
  /** What it may enter; everything unless given. */
  mayEnter?(cell: number): boolean;
}

/**
 * All ways to cover a board with strokes, each cell once: one list of cells for each stroke. `shut`
 * cells are left out. Boards get their solution from it, and their tests count.
 */
export function* coverings(
  grid: Grid,
  strokes: readonly Stroke[],
  shut: readonly number[] = [],
): Generator<number[][]> {
  const free = new Set(walkableCells(grid).filter((cell) => !shut.includes(cell)));
  for (const { start } of strokes) free.delete(start);
  const neighbours = grid.signs.map((_, cell) => nextTo(grid, cell));
  const ways: number[][] = [];

  /** False when a cell is cut off, or when more cells are dead ends than strokes can end. */
  const hopeful = (turn: number): boolean => {
    const heads = [...ways[turn].slice(-1), ...strokes.slice(turn + 1).map(({ start }) => start)];
    const reached = reachedFrom(heads, (cell) => neighbours[cell].filter((to) => free.has(to)));
    const open = (cell: number) => free.has(cell) || heads.includes(cell);
    const deadEnds = [...free].filter((cell) => neighbours[cell].filter(open).length < 2);
    return reached.size === free.size + heads.length && deadEnds.length <= heads.length;
  };

  function* walk(turn: number): Generator<number[][]> {
    const { end, mayEnter } = strokes[turn];
    const way = ways[turn];
    const head = way[way.length - 1];
    if (end === undefined || end === head) {
      if (turn + 1 < strokes.length) yield* begin(turn + 1);
      else if (free.size === 0) yield ways.map((cells) => [...cells]);
    }
    if (end === head || free.size === 0 || !hopeful(turn)) return;
    for (const cell of neighbours[head]) {
      if (!free.has(cell) || mayEnter?.(cell) === false) continue;
      free.delete(cell);
      way.push(cell);
      yield* walk(turn);
      way.pop();
      free.add(cell);
    }
  }

  function* begin(turn: number): Generator<number[][]> {
    ways[turn] = [strokes[turn].start];
    yield* walk(turn);
    ways.length = turn;
  }

  yield* begin(0);
}

/** The same for one stroke that may begin anywhere. */
export function* coveringsFromAnywhere(grid: Grid, shut: readonly number[] = []) {
  for (const start of walkableCells(grid))
    if (!shut.includes(start)) yield* coverings(grid, [{ start }], shut);
}

/** A finger's move along a way over the cells. */
export const moveOver = (grid: Grid, way: readonly number[]): { draw: Point[]; in: string } => ({
  draw: way.map((cell) => placeOf(grid, cell, pitchOf(grid))),
  in: 'moveRoot',
});

/** Drags a cloud off the cells that it hides, where there is one. */
export function uncover(grid: Grid, hidden: readonly number[]): Move[] {
  if (hidden.length === 0) return [];
  const cloud = placeOf(grid, hidden[0], pitchOf(grid));
  return [{ draw: [cloud, { x: 0, y: -330 }], in: 'moveRoot' }];
}

/** The moves along the first of these ways. Throws when there is none. */
export function movesOf(grid: Grid, ways: Generator<number[][]>): Move[] {
  const [first] = ways;
  if (!first) throw new Error('no strokes cover the whole board');
  return first.map((way) => moveOver(grid, way));
}
