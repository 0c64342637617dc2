import { type Box, boxHolds, distance, type Point } from '../../stage';

/** The middles of two coins are at least so far apart. */
export const APART = 160;

/** In which the middle of each coin has to be. */
export const FRAME: Box = { x: -220, y: -230, width: 440, height: 460 };

const at = (x: number, y: number): Point => ({ x, y });

/** Nine lie in straight rows. For the tenth there seems to be no room. */
export const start: readonly Point[] = [
  ...[230, 0, -230].flatMap((y) => [-220, 0, 220].map((x) => at(x, y))),
  at(0, -480),
];

/** Staggered rows take one more. */
export const full: readonly Point[] = [230, 230 / 3, -230 / 3, -230].flatMap((y, row) =>
  (row % 2 ? [-110, 110] : [-212, 0, 212]).map((x) => at(x, y * 0.97)),
);

/** Those that lie outside, or too near to another. */
export const wrongAmong = (coins: readonly Point[]): number[] =>
  coins.flatMap((coin, i) =>
    !boxHolds(FRAME, coin) || coins.some((other, j) => i !== j && distance(coin, other) < APART)
      ? [i]
      : [],
  );
