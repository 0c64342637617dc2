import type { Rules } from '../../kit/turns';

export const EMPTY = '_';
export const MOVES = 3;

export interface Row {
  /** `P` is a pig, `D` a dog. */
  cells: string;
  moves: number;
}

/** The left cell of two neighbours, and where that one goes. */
export type Turn = readonly [from: number, to: number];

function moved({ cells }: Row, [from, to]: Turn): string {
  const row = [...cells];
  const pair = row.splice(from, 2, EMPTY, EMPTY);
  row.splice(to, 2, ...pair);
  return row.join('');
}

/** Two neighbours may also shift by one cell, over the place where one of them stood. */
export function mayGo({ cells }: Row, [from, to]: Turn): boolean {
  const isPair = [cells[from], cells[from + 1]].every((cell) => cell && cell !== EMPTY);
  if (!isPair || from === to) return false;
  const isFree = (cell: number) => cells[cell] === EMPTY || cell === from || cell === from + 1;
  return to >= 0 && to + 1 < cells.length && isFree(to) && isFree(to + 1);
}

/** Who disturbs the row: after the first animal nobody may be missing, nor stand beside his like. */
export function wrongIn(cells: string): number[] {
  const first = [...cells].findIndex((cell) => cell !== EMPTY);
  return [...cells].flatMap((cell, i) =>
    i > first && (cell === EMPTY || cell === cells[i - 1]) ? [i] : [],
  );
}

export const rulesFrom = (cells: string): Rules<Row, Turn> => ({
  start: { cells, moves: 0 },
  turns: (row) =>
    [...row.cells].flatMap((_, from) =>
      [...row.cells].flatMap((__, to): Turn[] => (mayGo(row, [from, to]) ? [[from, to]] : [])),
    ),
  after: (row, turn) => ({ cells: moved(row, turn), moves: row.moves + 1 }),
  verdict({ cells: now, moves }) {
    if (wrongIn(now).length === 0) return 'won';
    return moves >= MOVES ? 'lost' : undefined;
  },
});
