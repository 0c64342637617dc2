import { between, type Point } from '../../../stage';
import { STEP } from '../../../stage/loop';
import { March, placeOf, type Terms } from './March';
import type { Road } from './Road';

export interface Forecast {
  /** Where two will meet. */
  clash?: Point;
  /** How many there will be on each line. */
  counts: readonly number[];
}

/** What will happen if all set off now on these ways. */
export function foresee(terms: Terms, roads: ReadonlyMap<number, Road>): Forecast {
  const march = new March({ ...terms, dangers: [], doors: [], inOrder: false }, 3 * STEP);
  march.start(roads);
  const { counts } = march;
  const longest = Math.max(...[...roads.values()].map(({ length }) => length));
  while (march.time * terms.speed < longest + terms.speed)
    for (const news of march.step())
      if (news.what === 'met')
        return { counts, clash: between(placeOf(news.who), placeOf(news.other), 0.5) };
  return { counts };
}
