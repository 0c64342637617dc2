import { fromEach } from '../../kit/fromEach';
import type { Ideas, Move, Solution, Watch } from '../../shell/solution';
import { DeliverMode } from './DeliverMode';
import { deliverCommodity } from './deliverCommodity';
import { type Order, orders } from './goods';
import { COLUMNS, covered, type Packed } from './packing';
import { solutions } from './solutions';

/** Presses the button as soon as some goods are in the box. */
const tooSoon = (solution: Solution): Solution => [
  ...solution.slice(0, 13),
  { press: 'BtnComplet' },
];

/** The next good is made as small as it gets, and goes to the first free place, row by row. */
const firstFree: Watch = (level) => {
  const game = level.getBelow(DeliverMode);
  const goods = game?.given.goods.map((node) => node.need(deliverCommodity)) ?? [];
  const next = goods.find(({ at }) => !at);
  if (!game || !next) return { wait: 0 };
  const { position } = next.node;
  if (next.canShrink) return { tap: position };
  const { rows } = game.given;
  const taken = goods.flatMap(({ packed }) => (packed && covered(packed, rows)) ?? []);
  const places = Array.from({ length: rows * COLUMNS }, (_, cell): Packed => {
    const at = { x: cell % COLUMNS, y: Math.floor(cell / COLUMNS) };
    return { pose: next.now, at };
  });
  const free = places.find((place) => covered(place, rows)?.every((cell) => !taken.includes(cell)));
  return free ? { draw: [position, game.placeOf(free)] } : { tap: position };
};

const rowByRow = ({ goods }: Order): Solution => [
  { wait: 1.2 },
  ...goods.flatMap((): Move[] => [
    { watch: firstFree },
    { wait: 0.7 },
    { watch: firstFree },
    { wait: 0.7 },
  ]),
  { press: 'BtnComplet' },
];

export const ideas: Ideas = fromEach(orders, (order) => ({
  'makes all small and fills the box row by row': rowByRow(order),
}));
ideas.Level_KAV_Deliver['closes the box too soon'] = tooSoon(solutions.Level_KAV_Deliver);
