import { fromEach } from '../../kit/fromEach';
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { DeliverMode } from './DeliverMode';
import { orders } from './goods';

const next = (level: Node): Move | undefined => level.getBelow(DeliverMode)?.nextMove;

/** Which shape a good has at first is up to chance: at worst each is tapped before it is packed. */
export const solutions = fromEach(orders, ({ goods }): Solution => {
  const moves = goods.flatMap((): Solution => {
    const move = { watch: (level: Node) => next(level) ?? { wait: 0 } };
    return [move, { wait: 0.7 }, move, { wait: 0.7 }];
  });
  return [{ wait: 1.2 }, ...moves, { press: 'BtnComplet' }];
});

export function wayOn(level: Node): Solution {
  return [next(level) ?? { press: 'BtnComplet' }];
}
