import {
  type Box,
  boxHolds,
  clamp,
  distance,
  minus,
  type Point,
  plus,
  times,
  unit,
} from '../../stage';

/** The middles of two coins are at least so far apart. */
export const APART = 160;

/** In which the middle of each coin has to be. */
export const FRAME: Box = { x: -220, y: -230, width: 440, height: 460 };

const at = (x: number, y: number): Point => ({ x, y });

/** Nine lie in straight rows. For the tenth there seems to be no room. */
export const start: readonly Point[] = [
  ...[210, 0, -210].flatMap((y) => [-200, 0, 200].map((x) => at(x, y))),
  at(0, -480),
];

/** Staggered rows take one more. */
export const full: readonly Point[] = [
  ...[-220, 0, 220].map((x) => at(x, 230)),
  ...[-108, 108].map((x) => at(x, 78)),
  ...[-205, 0, 205].map((x) => at(x, -70)),
  ...[-104, 104].map((x) => at(x, -212)),
];

/** Those that lie outside, or too near to another. */
export const wrongAmong = (coins: readonly Point[]): number[] =>
  coins.flatMap((coin, i) =>
    !boxHolds(FRAME, coin) || coins.some((other, j) => i !== j && distance(coin, other) < APART)
      ? [i]
      : [],
  );

/** A coin that is dropped a little too near to another, or to the edge, slips to where it may lie. */
const SLIP = 34;

export function slipped(coin: Point, others: readonly Point[]): Point {
  let place = coin;
  for (let i = 0; i < 12; i++) {
    const { x, y, width, height } = FRAME;
    place = { x: clamp(place.x, x, x + width), y: clamp(place.y, y, y + height) };
    for (const other of others) {
      const far = distance(place, other);
      if (far < APART) place = plus(other, times(unit(minus(place, other)), APART + 0.5));
    }
  }
  const isRight = !wrongAmong([place, ...others]).includes(0);
  return isRight && distance(place, coin) < SLIP ? place : coin;
}
