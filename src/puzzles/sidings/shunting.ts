import { reachedFrom } from '../../kit/board';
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
  };
}

/** How a crowd came about. */
type Steps = Map<Crowd, { before: Crowd; walk: Walk } | null>;

function walksTo(steps: Steps, crowd: Crowd): Walk[] {
  const last = steps.get(crowd);
  return last ? [...walksTo(steps, last.before), last.walk] : [];
}

/**
 * The shortest way to the goal. Whoever has walked somewhere can walk back, so two searches set out from
 * both ends and meet: there are hundreds of thousands of crowds, and they look at few of them.
 */
export function walksHome(yard: Yard, from: Crowd): Walk[] {
  const rules = rulesOf(yard);
  const ends = [from, yard.goal].map((crowd) => ({
    steps: new Map([[crowd, null]]) as Steps,
    edge: [crowd],
  }));
  if (from === yard.goal) return [];
  for (;;) {
    const [near, far] = ends[0].edge.length <= ends[1].edge.length ? ends : [ends[1], ends[0]];
    const edge: Crowd[] = [];
    for (const before of near.edge)
      for (const walk of rules.turns(before)) {
        const crowd = rules.after(before, walk);
        if (near.steps.has(crowd)) continue;
        near.steps.set(crowd, { before, walk });
        edge.push(crowd);
        if (!far.steps.has(crowd)) continue;
        const back = walksTo(ends[1].steps, crowd).reverse();
        return [...walksTo(ends[0].steps, crowd), ...back.map(([a, b]): Walk => [b, a])];
      }
    near.edge = edge;
  }
}
