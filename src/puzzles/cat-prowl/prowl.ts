import type { Rules } from '../../kit/turns';

export const SIDE = 4;
/** So many times she may run. */
export const RUNS = 4;

/** Kinds of cells: `M` mouse, `C` cat, `N` hole, `.` empty road. */
export const START = 'MMMNMMNMMNNMCMMM';

export const ways = { Left: -1, Right: 1, Up: -SIDE, Down: SIDE } as const;
export type Way = keyof typeof ways;

export interface Prowl {
  /** Row by row from the top. */
  cells: string;
  /** Where the mouse is that can be put elsewhere; -1 when she has eaten it. */
  loose: number;
  runs: number;
}

/** She runs, or the loose mouse changes places with whatever is on a cell. */
export type Deed = Way | number;

function swapped(cells: string, one: number, other: number): string {
  const next = [...cells];
  [next[one], next[other]] = [next[other], next[one]];
  return next.join('');
}

/** The cells over which she runs until a hole or the edge stops her. */
export function trackOf({ cells }: Prowl, way: Way): number[] {
  const track: number[] = [];
  let at = cells.indexOf('C');
  for (;;) {
    const next = at + ways[way];
    const isSideways = way === 'Left' || way === 'Right';
    const isOnRow = Math.floor(next / SIDE) === Math.floor(at / SIDE);
    if (!cells[next] || cells[next] === 'N' || (isSideways && !isOnRow)) return track;
    track.push(next);
    at = next;
  }
}

export const prowling: Rules<Prowl, Deed> = {
  start: { cells: START, loose: SIDE + 1, runs: 0 },
  *turns(prowl) {
    for (const way of ['Left', 'Right', 'Up', 'Down'] as const)
      if (trackOf(prowl, way).length > 0) yield way;
    if (prowl.loose < 0) return;
    for (const cell of [...prowl.cells].keys()) if (cell !== prowl.loose) yield cell;
  },
  after(prowl, deed) {
    const { cells, loose, runs } = prowl;
    if (typeof deed === 'number') return { cells: swapped(cells, loose, deed), loose: deed, runs };
    const track = trackOf(prowl, deed);
    const end = track[track.length - 1];
    const next = Array.from(cells, (kind, cell) =>
      cell === end ? 'C' : kind === 'C' || track.includes(cell) ? '.' : kind,
    );
    return {
      cells: next.join(''),
      loose: track.includes(loose) ? -1 : loose,
      runs: runs + 1,
    };
  },
  verdict({ cells, runs }) {
    if (!cells.includes('M')) return 'won';
    return runs < RUNS ? undefined : 'lost';
  },
};
