import { fromEach } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { tripsOf } from './crossing';
import { type River, rivers } from './crossings';

/** Taps everybody aboard and ashore as the trips ask. */
export function play({ cast }: River, trips: readonly (readonly string[])[]): Solution {
  const names = [...cast].map((kind, i) => `${kind}${i}`);
  const across = new Set<string>();
  let aboard: string[] = [];
  const moves = trips.flatMap((trip, count) => {
    const isAcross = count % 2 === 1;
    const here = names.filter((name) => across.has(name) === isAcross);
    // Whoever is in the boat already stays there.
    const order = [...aboard, ...here.filter((name) => !aboard.includes(name))];
    const next = [...trip].map((kind, i) => {
      const alike = [...trip].slice(0, i).filter((other) => other === kind).length;
      return order.filter((name) => name[0] === kind)[alike];
    });
    const taps = [
      ...aboard.filter((name) => !next.includes(name)),
      ...next.filter((name) => !aboard.includes(name)),
    ];
    for (const name of next) isAcross ? across.delete(name) : across.add(name);
    aboard = next;
    return [...taps.flatMap(tap), { press: 'btn_Yellow' }, { wait: 1.2 }];
  });
  return [...moves, ...aboard.flatMap(tap)];
}

const tap = (name: string): Solution => [{ tap: name }, { wait: 0.3 }];

const equal = ['羊羊羊', '羊', '羊羊羊', '羊', '羊羊羊'].map((load) => [...load]);

export const solutions: Record<string, Solution> = {
  ...fromEach(rivers, (river) => play(river, tripsOf(river))),
  Level_KAV_WolfAndSheep4: play(rivers.Level_KAV_WolfAndSheep4, equal),
};
