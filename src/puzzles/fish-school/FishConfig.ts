/** Three fish of one size become one of the next. */
export enum FishLevel {
  TADPOLE = 0,
  FROG = 1,
  TORTOISE = 2,
  BUTTERFLY = 3,
  GOLDFISH = 4,
  SWORDFISH = 5,
  BIGFISH = 6,
  WHALE = 7,
  HAMERSHARK = 8,
  /** No fish is that large: a school that would form it has won. */
  LENGTH = 9,
}

interface FishRow {
  /** From nose to tail, in px. */
  length: number;
  /** The part of the body that counts when fish meet. */
  width: number;
  /** Px a step, when it swims by itself. */
  aiSpeed: number;
  /** How much of the pond's room for fish it takes. */
  utilCount: number;
  /** While this is the school's largest fish: how far the school spreads. */
  playerRadius: number;
}

/** By the fish's level. */
export const FishConfig: readonly FishRow[] = [
  { length: 150, width: 70, aiSpeed: 3, utilCount: 0.28, playerRadius: 145 },
  { length: 173, width: 93, aiSpeed: 4.2, utilCount: 0.35, playerRadius: 159 },
  { length: 199, width: 122, aiSpeed: 5.2, utilCount: 0.35, playerRadius: 174 },
  { length: 229, width: 127, aiSpeed: 5.8, utilCount: 0.4, playerRadius: 191 },
  { length: 263, width: 132, aiSpeed: 6.3, utilCount: 0.4, playerRadius: 209 },
  { length: 302, width: 103, aiSpeed: 6.7, utilCount: 0.45, playerRadius: 229 },
  { length: 348, width: 215, aiSpeed: 7, utilCount: 0.5, playerRadius: 251 },
  { length: 400, width: 241, aiSpeed: 7.2, utilCount: 0.5, playerRadius: 275 },
  { length: 460, width: 230, aiSpeed: 7.4, utilCount: 0.5, playerRadius: 300 },
];

/** How often robots of each level appear, by the level of the school's largest fish. */
export const randArrays: readonly (readonly number[])[] = [
  [1],
  [80, 0.5],
  [78, 2, 0.2, 0.4, 0.3],
  [72, 6, 0.4, 0.2, 0.4, 0.7, 0.5],
  [52, 22, 1.8, 0.3, 0.2, 0.4, 1.2, 0.7],
  [32, 36, 6, 0.6, 0.2, 0.2, 0.4, 1.5, 1],
  [8, 42, 23, 4, 0.5, 0.2, 0.2, 0.7, 2],
  [0, 6, 40, 27, 5, 0.5, 0.2, 0.2, 2.5],
  [0, 0, 0, 10, 34, 34, 18, 4, 0.2],
];
