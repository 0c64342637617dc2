import type { Rules } from '../../kit/turns';

/** How many cabbages the sheep can carry. */
export const MOST = 2;
/** The island with the house; they are numbered from the one where cabbages grow. */
export const HOME = 3;

export interface Swim {
  at: number;
  carried: number;
  /** What lies on the islands between. */
  stored: readonly number[];
  end?: 'home' | 'hungry' | 'emptyHanded';
}

export type Deed = 'forward' | 'back' | 'get' | 'put';

/** There is plenty where they grow. */
export const foodAt = ({ at, stored }: Swim): number => (at === 0 ? Infinity : stored[at - 1]);

const storedAt = ({ at, stored }: Swim, change: number): number[] =>
  stored.map((count, i) => (i === at - 1 ? count + change : count));

/** Ashore it eats what it carries, else what lies there. */
function land(swim: Swim): Swim {
  const { at, carried } = swim;
  if (at === 0) return swim;
  if (at === HOME) {
    const left = Math.max(0, carried - 1);
    return { ...swim, carried: left, end: left > 0 ? 'home' : 'emptyHanded' };
  }
  if (carried > 0) return { ...swim, carried: carried - 1 };
  if (foodAt(swim) > 0) return { ...swim, stored: storedAt(swim, -1) };
  return { ...swim, end: 'hungry' };
}

/** From island to island, with a cabbage after each swim. */
export const swimming: Rules<Swim, Deed> = {
  start: { at: 0, carried: 0, stored: [0, 0] },
  *turns(swim) {
    if (swim.at < HOME) yield 'forward';
    if (swim.at > 0) yield 'back';
    if (swim.carried < MOST && foodAt(swim) > 0) yield 'get';
    if (swim.carried > 0 && swim.at > 0) yield 'put';
  },
  after(swim, deed) {
    const { at, carried } = swim;
    if (deed === 'forward') return land({ ...swim, at: at + 1 });
    if (deed === 'back') return land({ ...swim, at: at - 1 });
    const change = deed === 'get' ? 1 : -1;
    return { ...swim, carried: carried + change, stored: storedAt(swim, -change) };
  },
  verdict: ({ end }) => end && (end === 'home' ? 'won' : 'lost'),
};
