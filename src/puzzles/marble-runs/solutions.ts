import type { Move, Solution } from '../../shell/solution';
import { type Kind, pointsFor } from './pieces';
import { type Hung, type Run, runs } from './runs';
import { shelfPlace } from './shelf';

/** Takes a piece from beside the board to where it is to hang. */
const hang =
  (run: Run) =>
  ([kind, at]: Hung): Move => ({ draw: [shelfPlace(run, kind as Kind), pointsFor(kind)[at]] });

export const build = (run: Run, way: readonly Hung[]): Solution => [
  ...way.flatMap((one) => [hang(run)(one), { wait: 0.3 }]),
  { press: 'start' },
];

export const solutions: Record<string, Solution> = Object.fromEntries(
  Object.entries(runs).map(([name, run]) => [name, build(run, run.way)]),
);
