import type { Rules } from '../../kit/turns';
import type { Land } from './land';

export interface Herd {
  herders: readonly number[];
  /** -1 for those in the pen. */
  animals: readonly number[];
  /** What decides where all is equal: the next of a few throws, which are known beforehand. */
  luck: number;
  /** How many steps the animals have taken, as far as they count them. */
  steps?: number;
  end?: 'penned' | 'escaped' | 'cornered';
}

/** A herder, by his number, goes to a point. */
export type Step = readonly [herder: number, goal: number];

/** What the animals do when it is their turn. */
export type Answer = (land: Land, herd: Herd) => Herd;

/** As many throws are known; then they begin again. */
export const THROWS = 16;

/** Throws for one of several things. */
export function drawn<Thing>(herd: Herd, things: readonly Thing[]): { one: Thing; herd: Herd } {
  if (things.length === 1) return { one: things[0], herd };
  const wave = Math.sin((herd.luck + 1) * 127.1) * 43758.5453;
  const share = wave - Math.floor(wave);
  const one = things[Math.floor(share * things.length)];
  return { one, herd: { ...herd, luck: (herd.luck + 1) % THROWS } };
}

/** The free points beside one. */
export const freeFrom = ({ next }: Land, { herders, animals }: Herd, point: number): number[] =>
  next[point].filter((other) => !herders.includes(other) && !animals.includes(other));

/** An animal takes a step. */
export const moved = (herd: Herd, animal: number, goal: number): Herd => ({
  ...herd,
  animals: herd.animals.map((at, i) => (i === animal ? goal : at)),
});

/** A herder takes a step to a free point beside him, and the animals answer. */
export const herding = (
  land: Land,
  answer: Answer,
  {
    luck = 0,
    mayGo = () => true,
  }: { luck?: number; mayGo?: (from: number, to: number) => boolean } = {},
): Rules<Herd, Step> => ({
  start: { herders: land.herders, animals: land.animals, luck },
  *turns(herd) {
    for (const [i, from] of herd.herders.entries())
      for (const to of freeFrom(land, herd, from)) if (mayGo(from, to)) yield [i, to];
  },
  after(herd, [herder, goal]) {
    const herders = herd.herders.map((at, i) => (i === herder ? goal : at));
    return answer(land, { ...herd, herders });
  },
  verdict: ({ end }) => end && (end === 'penned' ? 'won' : 'lost'),
});
