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
  { length: 212, width: 130, aiSpeed: 6.2, utilCount: 0.35, playerRadius: 186 },
  { length: 252, width: 140, aiSpeed: 7.4, utilCount: 0.4, playerRadius: 211 },
  { length: 300, width: 150, aiSpeed: 9, utilCount: 0.4, playerRadius: 239 },
  { length: 357, width: 122, aiSpeed: 11, utilCount: 0.45, playerRadius: 271 },
  { length: 425, width: 262, aiSpeed: 11.5, utilCount: 0.5, playerRadius: 307 },
  { length: 505, width: 304, aiSpeed: 12.5, utilCount: 0.5, playerRadius: 348 },
  { length: 600, width: 300, aiSpeed: 15.5, utilCount: 0.5, playerRadius: 395 },
];

/** How often robots of each level appear, by the level of the school's largest fish. */
export const randArrays: readonly (readonly number[])[] = [
  [60, 0, 26, 14],
  [60, 1, 5, 20, 15],
  [56, 4, 0.3, 5, 20, 15],
  [48, 11, 1, 0.3, 5, 20, 15],
  [36, 22, 2, 0.3, 0.3, 5, 20, 15],
  [13, 36, 13, 1, 0.3, 0.3, 5, 20, 12],
  [0, 12, 39, 15, 1.5, 0.3, 0.3, 8, 24],
  [0, 0, 11, 41, 18, 2, 0.3, 0.3, 27],
  [0, 0, 0, 0, 24, 40, 30, 6, 0.3],
];
