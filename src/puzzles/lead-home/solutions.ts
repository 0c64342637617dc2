/*
 * Makes a solution for each level out of the ways in its trip, so a changed way changes the
 * solution, too; one level also waits for its moment.
 */
import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { Crocodile } from './dangers';
import { layOut, linesOf, type Trip } from './trip';
import { trips } from './trips';

const draws = (trip: Trip): Solution =>
  linesOf(trip, layOut(trip)).map((draw) => ({ draw, in: 'GameArea' }));

/** Sets off when the crocodile has just passed. */
const afterCrocodile = (moves: Solution): Solution =>
  moves.map((move) => ({
    // Holds the move back until x and scaleX differ in sign: x -100 with scaleX 1 lets it go, x
    // 100 doesn't.
    watch(level) {
      const { x, scaleX } = level.getBelow(Crocodile)?.node ?? level;
      return Math.abs(x) > 60 && Math.abs(x) < 160 && x * scaleX < 0 ? move : undefined;
    },
  }));

const all: Record<string, Solution> = Object.assign(
  {},
  ...trips.map(([, some]) => fromEach(some, draws)),
);

export const solutions: Record<string, Solution> = {
  ...all,
  Level_KAV_NewConenectLine8: afterCrocodile(all.Level_KAV_NewConenectLine8),
};
