import type { Solution } from '../../shell/solution';
import { distance, type Node, type Point } from '../../stage';
import { level_dogcoin } from './level_dogcoin';
import { APART, full, start } from './places';

/** So far from its place a coin is near enough. */
const NEAR = 6;

/**
 * Coins that lie elsewhere go to the nearest place, first to one where no other coin is in the way:
 * beside that they would slip.
 */
function spread(start: readonly Point[]): Solution {
  const coins = [...start];
  const crowd = (place: Point, i: number) =>
    coins.filter((coin, other) => other !== i && distance(coin, place) < APART).length;
  const isOn = (place: Point) => (coin: Point) => distance(coin, place) < NEAR;
  const moves: Solution = [];
  for (;;) {
    const free = full.filter((place) => !coins.some(isOn(place)));
    const [next] = coins
      .flatMap((coin, i) => (full.some((place) => isOn(place)(coin)) ? [] : i))
      .flatMap((i) =>
        free.map((to) => ({ i, to, far: distance(coins[i], to) + 999 * crowd(to, i) })),
      )
      .sort((one, other) => one.far - other.far);
    if (!next) return moves;
    moves.push({ draw: [coins[next.i], next.to], in: 'GameArea', seconds: 0.3 }, { wait: 0.3 });
    coins[next.i] = next.to;
  }
}

export const solutions: Record<string, Solution> = { level_dogcoin: spread(start) };

export function wayOn(level: Node): Solution | undefined {
  const coins = level.getBelow(level_dogcoin)?.given.coins;
  return coins && spread(coins.map(({ position }) => position));
}
