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
  { length: 150, width: 70, aiSpeed: 3, utilCount: 0.35, playerRadius: 145 },
  { length: 178, width: 96, aiSpeed: 4.4, utilCount: 0.35, playerRadius: 164 },
  { length: 212, width: 130, aiSpeed: 6.2, utilCount: 0.4, playerRadius: 186 },
  { length: 252, width: 140, aiSpeed: 7.4, utilCount: 0.5, playerRadius: 211 },
  { length: 300, width: 150, aiSpeed: 9, utilCount: 0.6, playerRadius: 239 },
  { length: 357, width: 122, aiSpeed: 11, utilCount: 0.8, playerRadius: 271 },
  { length: 425, width: 262, aiSpeed: 11.5, utilCount: 1, playerRadius: 307 },
  { length: 505, width: 304, aiSpeed: 12.5, utilCount: 1.2, playerRadius: 348 },
  { length: 600, width: 300, aiSpeed: 15.5, utilCount: 1.2, playerRadius: 395 },
];

/** How often robots of each level appear, by the level of the school's largest fish. */
export const randArrays: readonly (readonly number[])[] = [
  [84, 0, 9, 5],
  [86, 4, 3, 7, 1],
  [82, 8, 0.5, 4, 9, 3],
  [72, 16, 2, 0.3, 4, 10, 5],
  [44, 40, 3, 0.5, 0.3, 4, 10, 5],
  [8, 54, 26, 2, 0.5, 0.3, 4, 10, 5],
  [0, 10, 56, 22, 2, 0.5, 0.3, 5, 10],
  [0, 0, 12, 56, 22, 2, 0.5, 0, 13],
  [0, 0, 0, 0, 44, 40, 10, 2, 0],
];
