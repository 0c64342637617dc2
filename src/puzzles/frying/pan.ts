import type { Rules } from '../../kit/turns';

export const EGGS = ['A', 'B', 'C'] as const;
/** So many have room in the pan, and so many minutes are enough. */
export const ROOM = 2;
export const MINUTES = 3;

export interface Egg {
  at: 'shell' | 'pan' | 'table' | 'plate';
  /** The face that lies on the pan, and which ones are fried. */
  down: 0 | 1;
  fried: readonly [boolean, boolean];
  burnt?: boolean;
}

export interface Kitchen {
  eggs: readonly Egg[];
  minutes: number;
}

export type Deed = 'fry' | { put: number } | { take: number } | { flip: number };

export const isDone = ({ fried }: Egg): boolean => fried[0] && fried[1];
const isBegun = ({ fried }: Egg): boolean => fried[0] || fried[1];

/** A minute on the pan. Who is done on both faces goes onto the plate. */
function fry(egg: Egg): Egg {
  const { at, down, fried } = egg;
  if (at !== 'pan') return egg;
  if (fried[down]) return { ...egg, burnt: true };
  const after: Egg = { ...egg, fried: down === 0 ? [true, fried[1]] : [fried[0], true] };
  return isDone(after) ? { ...after, at: 'plate' } : after;
}

const change = ({ eggs, minutes }: Kitchen, which: number, to: Partial<Egg>): Kitchen => ({
  minutes,
  eggs: eggs.map((egg, i) => (i === which ? { ...egg, ...to } : egg)),
});

/** Three eggs, two faces each, and a pan for two. */
export const frying: Rules<Kitchen, Deed> = {
  start: { eggs: EGGS.map(() => ({ at: 'shell', down: 0, fried: [false, false] })), minutes: 0 },
  *turns({ eggs }) {
    const isFull = eggs.filter(({ at }) => at === 'pan').length >= ROOM;
    for (const [i, egg] of eggs.entries()) {
      if (egg.at === 'pan') yield { take: i };
      else if (!isFull) yield { put: i };
      if (isBegun(egg) && !isDone(egg)) yield { flip: i };
    }
    yield 'fry';
  },
  after(kitchen, deed) {
    const { eggs, minutes } = kitchen;
    if (deed === 'fry') return { eggs: eggs.map(fry), minutes: minutes + 1 };
    if ('put' in deed) return change(kitchen, deed.put, { at: 'pan' });
    if ('take' in deed) return change(kitchen, deed.take, { at: 'table' });
    return change(kitchen, deed.flip, { down: eggs[deed.flip].down === 0 ? 1 : 0 });
  },
  verdict({ eggs, minutes }) {
    if (eggs.some(({ burnt }) => burnt)) return 'lost';
    if (!eggs.every(isDone)) return undefined;
    return minutes <= MINUTES ? 'won' : 'lost';
  },
  // Every further minute makes another state, but none of them wins.
  key: ({ eggs, minutes }) => JSON.stringify([eggs, Math.min(minutes, MINUTES + 1)]),
};
