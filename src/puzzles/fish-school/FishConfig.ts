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
  { length: 139, width: 64, aiSpeed: 2.5, utilCount: 0.5, playerRadius: 182 },
  { length: 160, width: 86, aiSpeed: 3.2, utilCount: 0.5, playerRadius: 200 },
  { length: 186, width: 114, aiSpeed: 3.1, utilCount: 0.6, playerRadius: 220 },
  { length: 217, width: 120, aiSpeed: 4.5, utilCount: 0.7, playerRadius: 241 },
  { length: 253, width: 126, aiSpeed: 5.3, utilCount: 0.8, playerRadius: 265 },
  { length: 295, width: 100, aiSpeed: 7.8, utilCount: 1, playerRadius: 290 },
  { length: 343, width: 212, aiSpeed: 6.4, utilCount: 1.2, playerRadius: 318 },
  { length: 396, width: 238, aiSpeed: 7.3, utilCount: 1.5, playerRadius: 347 },
  { length: 461, width: 230, aiSpeed: 9, utilCount: 1.5, playerRadius: 378 },
];

/** How often robots of each level appear, by the level of the school's largest fish. */
export const randArrays: readonly (readonly number[])[] = [
  [84, 0, 10, 6],
  [84, 1, 0, 9, 6],
  [82, 4, 0, 0, 8, 6],
  [70, 13, 2, 0, 0, 8, 6],
  [36, 42, 8, 1.5, 0, 0, 9, 7],
  [0, 40, 42, 7, 1.5, 0, 0, 10, 8],
  [0, 0, 45, 38, 7, 1.5, 0.5, 0, 15],
  [0, 0, 36, 42, 12, 3, 1, 0, 13],
  [0, 0, 40, 45, 10, 3, 0, 0, 0],
];
