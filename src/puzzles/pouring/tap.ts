import type { Rules } from '../../kit/turns';
import { type Glass, type Pour, poured, pours, startOf, type Waters } from './pour';

export interface Sink extends Waters {
  /** The bottle under the tap. */
  under?: number;
}

/** A bottle goes under the tap or back to its place, is filled there, or poured away. */
export type Deed = Pour | { put: number } | { away: number } | 'back' | 'fill';

const withWater = (sink: Sink, bottle: number, amount: number): Sink => ({
  ...sink,
  water: sink.water.map((now, i) => (i === bottle ? amount : now)),
});

/** As much water as anybody wants, but only whole bottles of it. */
export const filling = (bottles: readonly Glass[], isStraight: boolean): Rules<Sink, Deed> => ({
  start: startOf(bottles),
  *turns(sink) {
    const { water, under } = sink;
    // Where bottles stand closely, whoever is under the tap has to go home before.
    for (const pour of pours(bottles, sink)) if (isStraight || pour.from !== under) yield pour;
    for (const [i, { capacity }] of bottles.entries()) {
      if (under === undefined) yield { put: i };
      if (water[i] > 0) yield { away: i };
      if (under === i && water[i] < capacity) yield 'fill';
    }
    if (under !== undefined) yield 'back';
  },
  after(sink, deed) {
    const { water, under } = sink;
    if (deed === 'back') return { water };
    if (deed === 'fill')
      return under === undefined ? sink : withWater(sink, under, bottles[under].capacity);
    if ('put' in deed) return { water, under: deed.put };
    if ('away' in deed) return withWater(sink, deed.away, 0);
    return { ...poured(bottles, sink, deed), under: under === deed.from ? undefined : under };
  },
  verdict: ({ water }) => (bottles.some(({ goal }, i) => goal === water[i]) ? 'won' : undefined),
});
