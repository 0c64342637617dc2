import { reachedFrom, shortestChain } from '../../kit/board';
import type { Rules } from '../../kit/turns';
import type { Yard } from './yards';

export const NOBODY = '.';

/** Who is where, as in a yard. */
export type Crowd = string;

/** From a place to another one, along free places. */
export type Walk = readonly [from: number, to: number];

export const linksOf = ({ places, tracks }: Yard): number[][] =>
  places.map((_, place) =>
    tracks.flatMap((track) =>
      track.flatMap((one, i) => {
        if (one === place && i + 1 < track.length) return [track[i + 1]];
        return track[i + 1] === place ? [one] : [];
      }),
    ),
  );

/** Where somebody could go, himself first. */
export const within = (links: number[][], crowd: Crowd, from: number): number[] => [
  ...reachedFrom([from], (at) => links[at].filter((next) => crowd[next] === NOBODY)),
];

/** The places over which he gets there. */
export const wayOf = (links: number[][], crowd: Crowd, [from, to]: Walk): number[] =>
  shortestChain(
    from,
    (at) => links[at].filter((next) => crowd[next] === NOBODY),
    (at) => at === to,
  ) ?? [from];

function moved(crowd: Crowd, [from, to]: Walk): Crowd {
  const next = [...crowd];
  next[to] = crowd[from];
  next[from] = NOBODY;
  return next.join('');
}

/** Everybody walks along the tracks as far as they are free, to where somebody of his kind is wanted. */
export function rulesOf(yard: Yard): Rules<Crowd, Walk> {
  const links = linksOf(yard);
  return {
    start: yard.start,
    *turns(crowd) {
      for (const [from, who] of [...crowd].entries())
        if (who !== NOBODY)
          for (const to of within(links, crowd, from)) if (to !== from) yield [from, to];
    },
    after: moved,
    verdict: (crowd) => (crowd === yard.goal ? 'won' : undefined),
    key: (crowd) => crowd,
    back: { goal: yard.goal, undo: ([from, to]) => [to, from] },
  };
}
