import { between, type Point } from '../../../stage';
import { STEP } from '../../../stage/loop';
import { March, type News, placeOf, type Terms } from './March';
import type { Road } from './Road';

export interface Forecast {
  /** Where somebody will get no further. */
  clash?: Point;
  /** How many there will be on each line. */
  counts: readonly number[];
}

function clashIn(news: News): Point | undefined {
  if (news.what === 'met') return between(placeOf(news.who), placeOf(news.other), 0.5);
  return news.what === 'hurt' || news.what === 'strayed' ? placeOf(news.who) : undefined;
}

/** What will happen if all set off now on these ways. */
export function foresee(terms: Terms, roads: ReadonlyMap<number, Road>): Forecast {
  const dangers = terms.dangers?.filter(({ isMoving }) => !isMoving);
  const march = new March({ ...terms, dangers, inOrder: false }, 3 * STEP);
  march.start(roads);
  const { counts } = march;
  const longest = Math.max(...[...roads.values()].map(({ length }) => length));
  while (march.time * terms.speed < longest + terms.speed)
    for (const news of march.step()) {
      const clash = clashIn(news);
      if (clash) return { counts, clash };
    }
  return { counts };
}
