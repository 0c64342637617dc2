import type { Move, Solution } from '../../shell/solution';
import type { Node, Point } from '../../stage';
import { jot_icecream } from './jot_icecream';
import { jot_maiCai } from './jot_maiCai';

/** Places on the scale's plate, in rows. */
const spot = (i: number): Point => ({ x: 75 * (i % 4) - 112, y: 70 - 62 * Math.floor(i / 4) });

/** Puts these on the scale, one by one. Whoever turns up uninvited is taken off again. */
function next(level: Node, basket: readonly string[]): Move {
  const shop = level.need(jot_maiCai);
  const { plate, shelf } = shop.given;
  if (shop.won) return { wait: 0.1 };
  const missing = [...basket];
  const wrong = shop.onScale.find(({ node }) => {
    const at = missing.indexOf(node.name);
    if (at >= 0) missing.splice(at, 1);
    return at < 0;
  });
  const to = plate.toWorld(spot(basket.length - missing.length));
  // Reduced ones turn up where the others of their kind are.
  const kind = Number.parseInt(missing[0] ?? '', 10);
  const from = wrong?.node ?? shelf.children[kind];
  if (!from) return { wait: 0.1 };
  const away = shelf.worldPosition;
  return { draw: [from.worldPosition, wrong ? { x: 0, y: away.y - 200 } : to] };
}

export const times = (count: number, name: string): string[] =>
  Array.from({ length: count }, () => name);
/** Enough moves also for who isn't lucky. */
export const buy = (...basket: string[]): Solution =>
  Array.from({ length: 30 + 4 * basket.length }, () => ({
    watch: (level) => next(level, basket),
  }));

/** From the fridge's open layer. */
export const weigh = (price: number, place: number): Move => ({
  watch: (level) => {
    const { layers, plate } = level.need(jot_icecream).given;
    const from = layers.find(({ active }) => active)?.child(String(price));
    return from && { draw: [from.worldPosition, plate.toWorld(spot(place))] };
  },
});

export const solutions: Record<string, Solution> = {
  level_maiCai: buy(...times(2, '3_5.4'), ...times(6, '1_1.5'), ...times(2, '0_0.1')),
  level_maiCai_2: buy('5_50', '5_50'),
  level_icecream_1: [weigh(4, 4), { press: 'change' }, { wait: 0.8 }, weigh(6, 7)],
};
