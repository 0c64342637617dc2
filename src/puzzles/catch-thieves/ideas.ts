/*
 * Plays each town by two rules of thumb. greedy chooses stop after stop by the rules of patrol
 * until there is a verdict, and playTurns gets the list along with walk, which makes touches of a
 * stop.
 */
import { fromEach } from '../../kit/fromEach';
import { playTurns } from '../../kit/turns';
import type { Ideas } from '../../shell/solution';
import { patrol, type Stop } from './beat';
import { walk } from './solutions';
import { towns } from './towns';

/** Takes what seems worth most of all that is near, and keeps away from who is stronger. */
function greedy(town: readonly Stop[], worth: (stop: Stop) => number): number[] {
  const rules = patrol(town);
  let beat = rules.start;
  while (!rules.verdict(beat)) {
    const { strength } = beat;
    const value = (i: number) =>
      town[i].kind === 'thief' && town[i].value > strength ? -1 : worth(town[i]);
    // Sorts a copy, as sort changes its array; of equals, the one listed first wins.
    const [best] = [...rules.turns(beat)].sort((a, b) => value(b) - value(a));
    beat = rules.after(beat, best);
  }
  return beat.way.slice(1);
}

export const ideas: Ideas = fromEach(towns, (town) => ({
  'the largest number first': playTurns(
    patrol(town),
    greedy(town, ({ value }) => value),
    walk,
  ),
  'thieves first': playTurns(
    patrol(town),
    greedy(town, ({ kind, value }) => value + (kind === 'thief' ? 100 : 0)),
    walk,
  ),
}));
