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

/** How often fish appear that are so much smaller or larger than the school's largest one. */
export const company: [difference: number, weight: number][] = [
  [-4, 20],
  [-3, 35],
  [-2, 20],
  [-1, 6],
  [0, 1],
  [2, 8],
  [3, 8],
];

/** The same by their levels. */
export const randArrayOf = (level: number): number[] =>
  FishConfig.map((_, other) =>
    company.reduce(
      (sum, [difference, weight]) =>
        Math.max(0, level + difference) === other ? sum + weight : sum,
      0,
    ),
  );
