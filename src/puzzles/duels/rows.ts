import type { Draw, Duel } from './duel';

/** Buttons that lie side by side in a row. */
export interface Run {
  row: number;
  from: number;
  count: number;
}

/** Rows of buttons: `o` is up, `x` is pressed. */
export type Buttons = readonly string[];

const UP = 'o';

/** Buttons that are up and hang together, in reading order. */
export const runsOf = (rows: Buttons): Run[] =>
  rows.flatMap((buttons, row) =>
    [...buttons.matchAll(/o+/g)].map((match) => ({
      row,
      from: match.index ?? 0,
      count: match[0].length,
    })),
  );

const part = ({ row, from }: Run, at: number, count: number): Run => ({
  row,
  from: from + at,
  count,
});

/** The middle one of a long run, so that two are left. */
const middleOf = (run: Run) => part(run, Math.floor(run.count / 2), 1);

/** One button of some run, where there is one with several. */
function split(runs: readonly Run[], draw: Draw): Run | undefined {
  const several = runs.filter(({ count }) => count > 1);
  if (several.length === 0) return undefined;
  const run = draw(several);
  return part(run, draw(Array.from({ length: run.count }, (_, i) => i)), 1);
}

/** One time in three he splits a run, else he presses a whole one. */
const guess = (runs: readonly Run[], draw: Draw): Run =>
  (draw([true, false, false]) ? split(runs, draw) : undefined) ?? draw(runs);

/** He has some ideas for few runs, and few ideas for many. */
function answer(rows: Buttons, draw: Draw): Run {
  const runs = runsOf(rows);
  const single = runs.filter(({ count }) => count === 1);
  const pairs = runs.filter(({ count }) => count === 2);
  const long = runs.filter(({ count }) => count > 2);
  const isOdd = runs.length % 2 === 1;
  switch (runs.length) {
    case 1:
      return runs[0];
    case 2:
      if (long.length > 0) return middleOf(draw(long));
      return pairs.length === 2 ? guess(runs, draw) : draw(pairs.length > 0 ? pairs : runs);
    case 3:
      if (single.length === 2) return draw([...long, ...pairs]);
      if (single.length === 3 || (single.length === 1 && long.length !== 1)) return draw(single);
      return guess(runs, draw);
    case 4:
      return draw(single.length === 3 ? [...pairs, ...long] : runs);
  }
  if (isOdd) {
    if (long.length > 0) {
      const run = draw(long);
      return part(run, 1, run.count - 1);
    }
    return pairs.length > 0 ? part(draw(pairs), 1, 1) : draw(runs);
  }
  if (long.length === 0) return draw(runs);
  const most = Math.max(...long.map(({ count }) => count));
  const run = draw(long.filter(({ count }) => count === most));
  return part(run, 1, run.count - 2);
}

/** A turn presses buttons side by side; whoever presses the last one loses. */
export const rows: Duel<Buttons, Run> = {
  start: [3, 5, 6, 6, 5, 3].map((count) => UP.repeat(count)),
  turns: (board) =>
    runsOf(board).flatMap((run) =>
      Array.from({ length: run.count }, (_, at) =>
        Array.from({ length: run.count - at }, (_, i) => part(run, at, i + 1)),
      ).flat(),
    ),
  after: (board, { row, from, count }) =>
    board.map((buttons, i) =>
      i === row
        ? buttons.slice(0, from) + 'x'.repeat(count) + buttons.slice(from + count)
        : buttons,
    ),
  isOver: (board) => runsOf(board).length === 0,
  lastOneWins: false,
  answer,
  // Only how long the runs are counts, and not where they lie.
  key: (board) =>
    runsOf(board)
      .map(({ count }) => count)
      .sort()
      .join(''),
};
