import { cellIn, cellsWith, cellWith, type Grid, isHole, readGrid, spotOf } from '../../kit/board';
import type { Rules } from '../../kit/turns';
import { wayOver } from '../../kit/units';
import { distance, type Point, plus } from '../../stage';
import { riskOf } from './risk';

/**
 * A hexagon of cells in columns, each half a cell higher or lower than the one beside it: in the
 * drawing, the next cell of a column lies two lines below. L is the lamb, 1 to 6 are the gates. The
 * lamb tells them apart by these numbers. A gate that can slide does so to the letter of its number.
 */
export interface Fold {
  grid: Grid;
  /** Where each gate is, and where it can slide to. */
  gates: readonly { home: number; away?: number }[];
  /** The cells beside each, in the order in which the lamb looks around. */
  beside: readonly (readonly number[])[];
  /** Columns, and places in them from the top. */
  spots: readonly Point[];
}

const sides: readonly Point[] = [
  ...[-2, 2].map((y) => ({ x: 0, y })),
  ...[-1, 1].flatMap((x) => [-1, 1].map((y) => ({ x, y }))),
];

export function readFold(drawing: string): Fold {
  const grid = readGrid(drawing);
  const cells = grid.signs.map((_, cell) => cell);
  const spots = cells.map((cell) => {
    const { x, y } = spotOf(grid, cell);
    const above = cells.filter((other) => other < cell && other % grid.columns === x);
    return { x, y: isHole(grid, cell) ? y : above.filter((one) => !isHole(grid, one)).length };
  });
  const beside = cells.map((cell) =>
    sides
      .map((side) => cellIn(grid, plus(spotOf(grid, cell), side)))
      .filter((other) => !isHole(grid, other))
      .sort((a, b) => spots[a].y - spots[b].y || spots[a].x - spots[b].x),
  );
  const gates = [...'123456'].flatMap((sign, i) =>
    cellsWith(grid, sign).map((home) => ({ home, away: cellsWith(grid, 'abcdef'[i])[0] })),
  );
  return { grid, gates, beside, spots };
}

export interface Siege {
  lamb: number;
  fences: readonly number[];
  /** Where the gates are now. */
  gates: readonly number[];
  end?: 'safe' | 'eaten';
}

/** Distances that only rounding tells apart are equal. */
const GRAIN = 1e6;

/** Her ways to all gates; empty where none is left. */
export const waysOf = ({ beside, spots }: Fold, { lamb, fences, gates }: Siege): number[][] => {
  const terrain = {
    beside: (cell: number) => beside[cell].filter((next) => !fences.includes(next)),
    away: (a: number, b: number) => Math.round(distance(spots[a], spots[b]) * GRAIN),
  };
  return gates.map((gate) => wayOver(terrain, lamb, gate));
};

/** The shortest one, which she takes. None when she is safe. */
export function stroll(fold: Fold, siege: Siege): number[] {
  const open = waysOf(fold, siege).filter((way) => way.length > 0);
  return open.reduce((best, way) => (way.length < best.length ? way : best), open[0] ?? []);
}

/** The player sets a fence, and the lamb takes a step. Or he pushes a gate, which takes no turn. */
export type Deed = number | 'push';

export function sheltering(fold: Fold): Rules<Siege, Deed> {
  const { grid, gates } = fold;
  const sliding = gates.findIndex(({ away }) => away !== undefined);
  const judged = (siege: Siege): Siege =>
    stroll(fold, siege).length === 0 ? { ...siege, end: 'safe' } : siege;
  return {
    start: { lamb: cellWith(grid, 'L'), fences: [], gates: gates.map(({ home }) => home) },
    *turns({ lamb, fences, gates }) {
      if (sliding >= 0) yield 'push';
      for (const cell of grid.signs.keys())
        if (!isHole(grid, cell) && ![lamb, ...fences, ...gates].includes(cell)) yield cell;
    },
    after(siege, deed) {
      if (deed === 'push') {
        const { home, away = home } = gates[sliding];
        const slid = siege.gates[sliding] === home ? away : home;
        return judged({ ...siege, gates: siege.gates.map((at, i) => (i === sliding ? slid : at)) });
      }
      const next = { ...siege, fences: [...siege.fences, deed] };
      const [goal] = stroll(fold, next);
      if (goal === undefined) return { ...next, end: 'safe' };
      const there: Siege = { ...next, lamb: goal };
      return next.gates.includes(goal) ? { ...there, end: 'eaten' } : there;
    },
    verdict: ({ end }) => end && (end === 'safe' ? 'won' : 'lost'),
    key: ({ lamb, fences, gates }) => [lamb, ...gates, ...[...fences].sort()].join(),
    danger: ({ lamb, fences, gates }) => riskOf(fold.beside, lamb, fences, gates),
  };
}
