import type { Rules } from '../../kit/turns';

/** Cuts that one thing bears: into halves, and these into quarters. */
const MOST_CUTS = 2;

/** Amounts are counted in quarters of a thing. */
export const WHOLE = 4;

interface Good {
  cuts: number;
  /** Pieces that nobody has got yet. */
  left: number;
}

export interface Shares {
  goods: readonly Good[];
  /** What each of them has got. */
  eaten: readonly number[];
  isOver?: boolean;
}

export type Deed = { cut: number } | { give: number; to: number } | 'done';

export const piecesOf = ({ cuts }: Good): number => 2 ** cuts;
export const cutsIn = ({ goods }: Shares): number => goods.reduce((sum, { cuts }) => sum + cuts, 0);
const isAllGiven = ({ goods }: Shares): boolean => goods.every(({ left }) => left === 0);
/** Nobody cuts what somebody has begun to eat. */
export const mayCut = (good: Good): boolean =>
  good.cuts < MOST_CUTS && good.left === piecesOf(good);

const withGood = (shares: Shares, which: number, good: Good): Shares => ({
  ...shares,
  goods: shares.goods.map((other, i) => (i === which ? good : other)),
});

export interface Riddle {
  goods: number;
  eaters: number;
  /** Nobody is asked before everything is given away. */
  isThorough?: boolean;
  isFair(shares: Shares): boolean;
  /** What is done already can't be made fair any more. */
  isUnfair(shares: Shares): boolean;
}

/** Things are cut and given away; then it shows whether that was fair. */
export const sharing = ({
  goods,
  eaters,
  isThorough,
  isFair,
  isUnfair,
}: Riddle): Rules<Shares, Deed> => ({
  start: {
    goods: Array.from({ length: goods }, () => ({ cuts: 0, left: 1 })),
    eaten: Array.from({ length: eaters }, () => 0),
  },
  *turns(shares) {
    for (const [i, good] of shares.goods.entries()) {
      if (mayCut(good)) yield { cut: i };
      if (good.left > 0) for (const to of shares.eaten.keys()) yield { give: i, to };
    }
    if (!isThorough || isAllGiven(shares)) yield 'done';
  },
  after(shares, deed) {
    if (deed === 'done') return { ...shares, isOver: true };
    if ('cut' in deed) {
      const cuts = shares.goods[deed.cut].cuts + 1;
      return withGood(shares, deed.cut, { cuts, left: 2 ** cuts });
    }
    const good = shares.goods[deed.give];
    const amount = WHOLE / piecesOf(good);
    const eaten = shares.eaten.map((now, i) => (i === deed.to ? now + amount : now));
    return withGood({ ...shares, eaten }, deed.give, { ...good, left: good.left - 1 });
  },
  isHopeless: isUnfair,
  verdict: (shares) => (shares.isOver ? (isFair(shares) ? 'won' : 'lost') : undefined),
});

/** Three quarters are enough for a lamb, and four cuts for three cabbages. */
export const LAMB = 3;
const FEWEST = 4;
export const isFrugal = (shares: Shares): boolean => cutsIn(shares) <= FEWEST;

export const cabbages = sharing({
  goods: 3,
  eaters: 4,
  isFair: (shares) => isFrugal(shares) && shares.eaten.every((amount) => amount >= LAMB),
  // There is just enough for all of them.
  isUnfair: (shares) => !isFrugal(shares) || shares.eaten.some((amount) => amount > LAMB),
});

/** The last of them is the cow. */
export const COW = 2;

export const meat = sharing({
  goods: 2,
  eaters: 3,
  isThorough: true,
  isFair: ({ eaten: [dog, pig, cow] }) => cow === 0 && dog === pig,
  isUnfair: ({ eaten }) => eaten[COW] > 0 || eaten.some((amount) => amount > WHOLE),
});
