import type { Kind } from './pieces';

export type Ball = 1 | 2 | 3 | 4;

/** What hangs where: a kind, and the number of its peg or place. */
export type Hung = readonly [kind: Kind, at: number];

/** A board on which balls are led to their baskets. */
export interface Run {
  stock: Readonly<Record<Kind | 4, number>>;
  /** Where balls hang at first: from the middle, in quarters of the gap of two pegs. */
  balls: Partial<Record<Ball, number>>;
  /** Balls that must get home. The others only must not get into a wrong basket. */
  counted: readonly Ball[];
  /** Whose they are, from left to right. */
  baskets: readonly Ball[];
  /** What it asks where its list gives no title. */
  wish: string;
  /** What a ball says at the beginning, because its title hides it. */
  opening?: string;
  /** A way to win. */
  way: readonly Hung[];
}

// The troublemaker hangs over the other one's basket. Both have to go to the right.
const intruder: Run = {
  stock: { 1: 5, 2: 0, 3: 0, 4: 0, 5: 2 },
  balls: { 3: 2, 4: -6 },
  counted: [4],
  baskets: [1, 2, 4, 3],
  wish: '送4号球回家，别让3号球捣乱',
  way: [
    [1, 0],
    [1, 2],
  ],
};

/** By the names of their levels. */
export const runs = {
  level_12: intruder,
  // Neighbours change places: a long way for one, a short one for the other.
  level_11: {
    stock: { 1: 4, 2: 1, 3: 1, 4: 0, 5: 6 },
    balls: { 3: 2, 4: 6 },
    counted: [3, 4],
    baskets: [1, 2, 4, 3],
    wish: '让两个球各回各家',
    way: [
      [1, 1],
      [5, 3],
    ],
  },
  // Neighbours change places, in many ways.
  level_10: {
    stock: { 1: 10, 2: 10, 3: 10, 4: 10, 5: 10 },
    balls: { 1: -6, 2: -2, 3: 2, 4: 6 },
    counted: [1, 2, 3, 4],
    baskets: [2, 1, 4, 3],
    wish: '让四个球各回各家',
    opening: '送我们各回各家！',
    way: [
      [2, 2],
      [2, 8],
      [3, 13],
      [3, 15],
    ],
  },
  level_13: intruder,
} satisfies Record<string, Run>;
