import { cellIn, readGrid, spotOf } from '../../kit/board';
import type { Rules } from '../../kit/turns';
import { type Point, plus } from '../../stage';

export interface Stop {
  /** Column and row, from the upper left. */
  spot: Point;
  kind: 'police' | 'thief' | 'item' | 'empty';
  value: number;
  /** Where roads lead from there. */
  next: readonly number[];
}

/** How roads run, as they are drawn: to which sides a sign between stops joins them. */
const roads: Readonly<Record<string, readonly Point[]>> = {
  '-': [{ x: 1, y: 0 }],
  '|': [{ x: 0, y: 1 }],
  '\\': [{ x: 1, y: 1 }],
  '/': [{ x: 1, y: -1 }],
  X: [
    { x: 1, y: 1 },
    { x: 1, y: -1 },
  ],
};

const kinds: Readonly<Record<string, Stop['kind']>> = { P: 'police', T: 'thief', o: 'empty' };

/**
 * Reads a town that is drawn with its roads. P3 is the policeman with his strength, T5 a thief, 2
 * something that makes stronger, o an empty corner:
 *
 *     P3 - 2
 *     |  \ .
 *     o  - T5
 */
export function readTown(drawing: string): Stop[] {
  const grid = readGrid(drawing);
  const cells = [...grid.signs.keys()].filter((cell) => /^[PTo\d]/.test(grid.signs[cell]));
  const joins = [...grid.signs.keys()].flatMap((cell) =>
    (roads[grid.signs[cell]] ?? []).map((way) => {
      const at = spotOf(grid, cell);
      const ends = [plus(at, way), { x: at.x - way.x, y: at.y - way.y }];
      return ends.map((end) => cells.indexOf(cellIn(grid, end)));
    }),
  );
  return cells.map((cell, i) => {
    const sign = grid.signs[cell];
    const { x, y } = spotOf(grid, cell);
    return {
      spot: { x: x / 2, y: y / 2 },
      kind: kinds[sign[0]] ?? 'item',
      value: Number(sign.replace(/\D/g, '')),
      next: joins.filter((ends) => ends.includes(i)).map(([a, b]) => (a === i ? b : a)),
    };
  });
}

export interface Beat {
  /** The stops on which he has been, and where he is at last. */
  way: readonly number[];
  strength: number;
  end?: 'caught' | 'beaten' | 'trapped';
}

/** He walks from stop to stop, never twice to the same, and grows with every number that he takes. */
export function patrol(town: readonly Stop[]): Rules<Beat, number> {
  const start = town.findIndex(({ kind }) => kind === 'police');
  const thieves = [...town.keys()].filter((stop) => town[stop].kind === 'thief');
  const ways = ({ way }: Beat) =>
    town[way[way.length - 1]].next.filter((stop) => !way.includes(stop));
  return {
    start: { way: [start], strength: town[start].value },
    turns: ways,
    after({ way, strength }, stop) {
      const { kind, value } = town[stop];
      const there: Beat = { way: [...way, stop], strength };
      if (kind === 'thief' && value > strength) return { ...there, end: 'beaten' };
      const next = { ...there, strength: strength + value };
      if (thieves.every((thief) => next.way.includes(thief))) return { ...next, end: 'caught' };
      return ways(next).length > 0 ? next : { ...next, end: 'trapped' };
    },
    verdict: ({ end }) => end && (end === 'caught' ? 'won' : 'lost'),
  };
}
