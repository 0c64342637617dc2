import { describe, expect, it } from 'vitest';
import { testLevels } from '../../testing/levels';
import rows from './levels.json';
import { solutions } from './solutions';
import { tryOut } from './trial';
import { layOut, linesOf } from './trip';
import { trips } from './trips';

testLevels(rows, solutions, { forgiving: true });

/** Px that a solution leaves between any two, so that an unsteady hand wins, too. */
const ROOM = 68;

const levels = trips.flatMap(([Level, all]) =>
  Object.entries(all).map(([name, trip]) => [name, Level, trip] as const),
);

// Somebody who swims about needs the running game.
const quiet = levels.filter(([, , { danger }]) => danger !== 'crocodile');

describe('whoever walks', () => {
  it.each(quiet)('%s the way of its tip keeps his distance', (_, Level, trip) => {
    const { end, nearest, refused } = tryOut(Level, trip, linesOf(trip, layOut(trip)));
    expect(refused).toBe(-1);
    expect(end?.won).toBe(true);
    expect(nearest).toBeGreaterThan(ROOM);
  });

  const several = levels.filter(([, , trip]) => layOut(trip).starts.length > 1);
  it.each(several)('%s straight to his goal gets into trouble', (_, Level, trip) => {
    const { end, refused } = tryOut(Level, trip, linesOf({ ...trip, ways: [] }, layOut(trip)));
    expect(end?.won && refused < 0).toBe(false);
  });
});
