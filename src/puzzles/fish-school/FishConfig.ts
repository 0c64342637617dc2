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
  { length: 99, width: 46, aiSpeed: 1.8, utilCount: 0.5, playerRadius: 130 },
  { length: 114, width: 62, aiSpeed: 2.3, utilCount: 0.5, playerRadius: 143 },
  { length: 133, width: 82, aiSpeed: 2.2, utilCount: 0.6, playerRadius: 157 },
  { length: 155, width: 86, aiSpeed: 3.2, utilCount: 0.7, playerRadius: 172 },
  { length: 181, width: 90, aiSpeed: 3.8, utilCount: 0.8, playerRadius: 189 },
  { length: 211, width: 72, aiSpeed: 5.6, utilCount: 1, playerRadius: 207 },
  { length: 245, width: 152, aiSpeed: 4.6, utilCount: 1.2, playerRadius: 227 },
  { length: 283, width: 170, aiSpeed: 5.2, utilCount: 1.5, playerRadius: 248 },
  { length: 329, width: 164, aiSpeed: 6.4, utilCount: 1.5, playerRadius: 270 },
];

/** How often robots of each level appear, by the level of the school's largest fish. */
export const randArrays: readonly (readonly number[])[] = [
  [84, 0, 10, 6],
  [84, 1, 0, 9, 6],
  [84, 2, 0, 0, 9, 6],
  [80, 4, 1, 0, 0, 9, 7],
  [50, 32, 4, 1, 0, 0, 10, 8],
  [0, 52, 30, 4, 1, 0, 0, 11, 9],
  [0, 0, 54, 30, 3, 1, 0.5, 0, 17],
  [0, 0, 50, 33, 6, 1.5, 1, 0, 14],
  [0, 0, 40, 45, 10, 3, 0, 0, 0],
];
