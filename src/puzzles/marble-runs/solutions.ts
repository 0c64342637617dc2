/*
 * Turns a way, the pieces of a run with the point where each hangs, into moves for the board. One
 * builder makes both the full solution of each run and the tip for a board already begun. A tip
 * leaves out what hangs right and first clears away what doesn't belong.
 */
import { type Move, type Solution, startAgain } from '../../shell/solution';
import type { Node } from '../../stage';
import { MarbleRun } from './MarbleRun';
import { type Kind, pointsFor } from './pieces';
import { type Hung, type Run, runs } from './runs';
import { shelfPlace } from './shelf';

/** Takes a piece from beside the board to where it is to hang. */
const hang =
  (run: Run) =>
  ([kind, at]: Hung): Move => ({ draw: [shelfPlace(run, kind as Kind), pointsFor(kind)[at]] });

const takeOff =
  (run: Run) =>
  ([kind, at]: Hung): Move => ({ draw: [pointsFor(kind)[at], shelfPlace(run, kind)] });

export const build = (run: Run, way: readonly Hung[]): Solution => [
  ...way.flatMap((one) => [hang(run)(one), { wait: 0.3 }]),
  { press: 'start' },
];

export const solutions: Record<string, Solution> = Object.fromEntries(
  Object.entries(runs).map(([name, run]) => [name, build(run, run.way)]),
);

/** A stray piece of the player's own spoils the way, and comes off first. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(MarbleRun);
  if (!game) return undefined;
  if (game.hasBegun) return game.isStuck ? startAgain : [];
  const { run } = game.given;
  const hung = game.pieces;
  const lacksIn = (pieces: readonly Hung[]) => (one: Hung) =>
    !pieces.some(([kind, at]) => kind === one[0] && at === one[1]);
  // Kind and point must both agree: the right piece at a wrong point is a stray, and its own place
  // still counts as lacking.
  const strays = hung.filter(lacksIn(run.way));
  return [...strays.map(takeOff(run)), ...build(run, run.way.filter(lacksIn(hung)))];
}
