import { turnBetween } from '../../kit/board';
import { direction } from '../../stage';
import type { Figure } from './figure';

/** Everything that a straight line meets, which begins at a place and goes on by the next one. */
function ray({ places, links }: Figure, from: number, next: number): number[] {
  const met = [next];
  const heading = direction(places[from], places[next]);
  for (let at = next; ; ) {
    const on = links[at].find((to) => turnBetween(direction(places[at], places[to]), heading) < 1);
    if (on === undefined) return met;
    met.push(on);
    at = on;
  }
}

/**
 * A stroke through all dots in at most so many straight lines, as the places where it turns; null
 * when there is none.
 */
export function strokeOf(figure: Figure, lines: number, closed = false): number[] | null {
  const rays = figure.places.map((_, from) =>
    figure.links[from].map((next) => ray(figure, from, next)),
  );
  const all = 2 ** figure.dots - 1;
  const bit = (place: number) => (place < figure.dots ? 1 << place : 0);
  const longest = Math.max(...rays.flat().map((met) => met.filter((p) => p < figure.dots).length));
  const way: number[] = [];
  const isLeft = (seen: number): number => {
    let count = 0;
    for (let rest = all & ~seen; rest; rest &= rest - 1) count++;
    return count;
  };
  function go(at: number, seen: number, left: number): boolean {
    way.push(at);
    if (seen === all && (!closed || at === way[0])) return true;
    if (isLeft(seen) <= left * longest && left > 0)
      for (const met of rays[at]) {
        let now = seen;
        for (const place of met) {
          now |= bit(place);
          if (go(place, now, left - 1)) return true;
        }
      }
    way.pop();
    return false;
  }
  for (let start = 0; start < figure.dots; start++) if (go(start, bit(start), lines)) return way;
  return null;
}
