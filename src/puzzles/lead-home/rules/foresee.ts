import { between, type Point } from '../../../stage';
import { March, placeOf, type Terms } from './March';
import type { Road } from './Road';

/** Where two would meet who set off now on these ways. */
export function foresee(terms: Terms, roads: ReadonlyMap<number, Road>): Point | undefined {
  if (roads.size < 2) return undefined;
  const march = new March({ ...terms, dangers: [], doors: [], inOrder: false });
  march.start(roads);
  const longest = Math.max(...[...roads.values()].map(({ length }) => length));
  while (march.time * terms.speed < longest + terms.speed)
    for (const news of march.step())
      if (news.what === 'met') return between(placeOf(news.who), placeOf(news.other), 0.5);
  return undefined;
}
