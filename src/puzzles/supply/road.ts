import type { Rules } from '../../kit/turns';

const GEMS = 8;
/** How many somebody can carry. */
export const MOST = 4;
/** How many must come home. */
const ENOUGH = 2;
/** The places of the road are numbered from home; at those between stand posts. */
export const START = 5;

export interface Walk {
  at: number;
  carried: number;
  piles: readonly number[];
  isOver?: boolean;
}

export type Deed = 'forward' | 'back' | 'take' | 'lay' | 'finish';

const isPost = (at: number): boolean => at > 0 && at < START;

const laid = ({ at, piles }: Walk, change: number): number[] =>
  piles.map((count, i) => (i === at ? count + change : count));

/** On the way home each post takes a gem. */
export const walking: Rules<Walk, Deed> = {
  start: { at: START, carried: 0, piles: [0, 0, 0, 0, 0, GEMS] },
  *turns({ at, carried, piles }) {
    if (at > 0 && (!isPost(at) || carried > 0)) yield 'forward';
    if (at < START) yield 'back';
    if (carried < MOST && piles[at] > 0) yield 'take';
    if (carried > 0) yield 'lay';
    if (at === 0) yield 'finish';
  },
  after(walk, deed) {
    const { at, carried } = walk;
    if (deed === 'forward') return { ...walk, at: at - 1, carried: carried - (isPost(at) ? 1 : 0) };
    if (deed === 'back') return { ...walk, at: at + 1 };
    if (deed === 'finish') return { ...walk, carried: 0, piles: laid(walk, carried), isOver: true };
    const change = deed === 'take' ? 1 : -1;
    return { ...walk, carried: carried + change, piles: laid(walk, -change) };
  },
  verdict: ({ isOver, piles }) => (isOver ? (piles[0] >= ENOUGH ? 'won' : 'lost') : undefined),
};
