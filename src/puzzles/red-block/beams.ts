import { readGrid, spotOf } from '../../kit/board';

/** Cells on each side of the board. */
export const SIDE = 6;

/** Where the red beam's first cell must be before it slides out. */
export const EXIT = SIDE - 2;

/** A beam slides along its own axis. Columns count from the left, rows from below. */
export interface Beam {
  readonly axis: 'x' | 'y';
  /** In cells. */
  readonly length: number;
  /** The row in which it lies, or the column in which it stands. */
  readonly lane: number;
  /** Its first cell in that lane. */
  at: number;
  /** Where it still is while it glides there; a fraction of cells. */
  now?: number;
  readonly isRed: boolean;
  /** It breaks after so many taps. */
  taps?: number;
}

/** Reads a board: each beam has its own letter, R is the red one. Lower case breaks when tapped. */
export function readBeams(drawing: string): Beam[] {
  const grid = readGrid(drawing);
  const signs = [...new Set(grid.signs)].filter((sign) => sign !== '.');
  return signs.map((sign) => {
    const spots = grid.signs.flatMap((other, cell) => (other === sign ? [spotOf(grid, cell)] : []));
    const [first, second] = spots;
    const last = spots[spots.length - 1];
    const isLying = first.y === second.y;
    return {
      axis: isLying ? 'x' : 'y',
      length: spots.length,
      lane: isLying ? SIDE - 1 - first.y : first.x,
      at: isLying ? first.x : SIDE - 1 - last.y,
      isRed: sign === 'R',
      taps: sign === sign.toLowerCase() ? 3 : undefined,
    };
  });
}

/** Also a cell that it is just leaving. */
const holds = ({ at, now = at, length }: Beam, cell: number): boolean =>
  cell > Math.min(at, now) - 1 && cell < Math.max(at, now) + length;

/** Whether it lies on that cell of a lane. */
const covers = (beam: Beam, { axis, lane }: Beam, cell: number): boolean =>
  beam.axis === axis
    ? beam.lane === lane && holds(beam, cell)
    : beam.lane === cell && holds(beam, lane);

/** Another one on a cell of this one's lane. */
export const beamOn = (beams: readonly Beam[], beam: Beam, cell: number): Beam | undefined =>
  beams.find((other) => other !== beam && covers(other, beam, cell));

const fits = (beams: readonly Beam[], beam: Beam, at: number): boolean =>
  at >= 0 &&
  at + beam.length <= SIDE &&
  Array.from({ length: beam.length }, (_, i) => at + i).every((cell) => !beamOn(beams, beam, cell));

/** The first cell with which it fits into its lane and which is nearest to a place there. */
export function nearestGap(beams: readonly Beam[], beam: Beam, place: number): number {
  const gaps = Array.from({ length: SIDE }, (_, at) => at).filter((at) => fits(beams, beam, at));
  return gaps.reduce((best, at) => (Math.abs(at - place) < Math.abs(best - place) ? at : best));
}

/** The lowest and the highest first cell to which it can slide. */
export function reachOf(beams: readonly Beam[], beam: Beam): { least: number; most: number } {
  let least = beam.at;
  let most = beam.at;
  while (fits(beams, beam, least - 1)) least--;
  while (fits(beams, beam, most + 1)) most++;
  return { least, most };
}

/** Whether nothing will lie between the red beam and the exit once all have settled. */
export function isWayFree(beams: readonly Beam[]): boolean {
  const settled = beams.map(({ now, ...beam }) => ({ ...beam, at: Math.round(now ?? beam.at) }));
  const red = settled.find(({ isRed }) => isRed);
  return !!red && reachOf(settled, red).most >= EXIT;
}
