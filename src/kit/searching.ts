import { stage } from '../stage';
import { pause } from '../stage/patience';

// Long searches are generators: each `yield` is a place where they can pause.

/** So many milliseconds a search may keep fingers and pictures waiting. */
const SLICE = 8;

/** What a search finds, for whoever can't go on without it. */
export function atOnce<Found>(search: Generator<void, Found>): Found {
  let next = search.next();
  while (!next.done) next = search.next();
  return next.value;
}

/**
 * The same while the game goes on: the search must not look at anything that a move changes. In
 * replays, whose clock stands still meanwhile, it is found at once.
 */
export async function bitByBit<Found>(search: Generator<void, Found>): Promise<Found> {
  let since = stage.now();
  for (let next = search.next(); ; next = search.next()) {
    if (next.done) return next.value;
    if (stage.now() - since < SLICE) continue;
    await pause();
    since = stage.now();
  }
}
