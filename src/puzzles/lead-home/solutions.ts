import { fromEach } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { layOut, linesOf, type Trip } from './trip';
import { trips } from './trips';

const draws = (trip: Trip): Solution =>
  linesOf(trip, layOut(trip)).map((draw) => ({ draw, in: 'GameArea' }));

export const solutions: Record<string, Solution> = Object.assign(
  {},
  ...trips.map(([, all]) => fromEach(all, draws)),
);
