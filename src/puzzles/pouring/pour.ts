import type { Rules } from '../../kit/turns';

export interface Glass {
  capacity: number;
  start?: number;
  /** What it is to hold in the end. */
  goal?: number;
  /** What is in it stays there. */
  isFixed?: boolean;
}

/** How much is in each glass. */
export interface Waters {
  water: readonly number[];
  /** The glass that ran over. */
  spilled?: number;
}

export interface Pour {
  from: number;
  to: number;
}

/** Why nothing can be poured. */
export type Refusal = 'full' | 'empty';

export function refusalOf(
  glasses: readonly Glass[],
  { water }: Waters,
  { from, to }: Pour,
): Refusal | undefined {
  if (water[to] >= glasses[to].capacity) return 'full';
  if (water[from] <= 0) return 'empty';
}

/** As much as fits, or as is there, goes from one to the other; a glass that is fixed gets all of it. */
export function poured(glasses: readonly Glass[], { water }: Waters, { from, to }: Pour): Waters {
  const { capacity, isFixed } = glasses[to];
  const room = capacity - water[to];
  const gets = Math.min(water[from], room);
  const keeps = isFixed ? 0 : water[from] - gets;
  const after = water.map((now, i) => (i === to ? now + gets : i === from ? keeps : now));
  return isFixed && water[from] > room ? { water: after, spilled: to } : { water: after };
}

export function* pours(glasses: readonly Glass[], state: Waters): Generator<Pour> {
  for (const [from, { isFixed }] of glasses.entries())
    for (const to of glasses.keys())
      if (!isFixed && from !== to && !refusalOf(glasses, state, { from, to })) yield { from, to };
}

export const startOf = (glasses: readonly Glass[]): Waters => ({
  water: glasses.map(({ start = 0 }) => start),
});

/** Glasses that are poured into each other until they hold what they are to hold, or one of them does. */
export const pouring = (
  glasses: readonly Glass[],
  need: 'every' | 'some' = 'every',
): Rules<Waters, Pour> => ({
  start: startOf(glasses),
  turns: (state) => pours(glasses, state),
  after: (state, pour) => poured(glasses, state, pour),
  verdict({ water, spilled }) {
    if (spilled !== undefined) return 'lost';
    const asked = glasses.flatMap(({ goal }, i) => (goal === undefined ? [] : [water[i] === goal]));
    return asked[need](Boolean) ? 'won' : undefined;
  },
});
