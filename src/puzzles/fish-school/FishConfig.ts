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
  { length: 99, width: 46, aiSpeed: 1.5, utilCount: 0.5, playerRadius: 130 },
  { length: 114, width: 62, aiSpeed: 1.7, utilCount: 0.5, playerRadius: 143 },
  { length: 133, width: 82, aiSpeed: 1.9, utilCount: 0.6, playerRadius: 157 },
  { length: 155, width: 86, aiSpeed: 2.2, utilCount: 0.7, playerRadius: 172 },
  { length: 181, width: 90, aiSpeed: 2.5, utilCount: 0.8, playerRadius: 189 },
  { length: 211, width: 72, aiSpeed: 3, utilCount: 1, playerRadius: 207 },
  { length: 245, width: 152, aiSpeed: 3.2, utilCount: 1.2, playerRadius: 227 },
  { length: 283, width: 170, aiSpeed: 3.5, utilCount: 1.5, playerRadius: 248 },
  { length: 329, width: 164, aiSpeed: 4, utilCount: 1.5, playerRadius: 270 },
];

/** How often robots of each level appear, by the level of the school's largest fish. */
export const randArrays: readonly (readonly number[])[] = [
  [82, 0, 10, 8],
  [80, 1, 0, 11, 8],
  [80, 2, 0, 0, 12, 8],
  [65, 14, 2, 0, 0, 12, 8],
  [18, 42, 18, 2, 0, 0, 12, 8],
  [0, 18, 42, 18, 2, 0, 0, 12, 9],
  [0, 0, 11, 42, 30, 5, 1, 0, 14],
  [0, 0, 13, 38, 32, 10, 1, 0, 11],
  [0, 0, 20, 40, 25, 10, 0, 0, 0],
];
