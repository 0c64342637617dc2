import type { Rules } from '../../kit/turns';

/** Everybody is one sign, such as 羊 for a sheep; who has the same sign is alike. */
export interface Crossing {
  /** Who wants to get across. */
  cast: string;
  /** As many as like when left out. */
  seats?: number;
  /** Who can row; everybody when left out. */
  rowers?: string;
  /**
   * "狼,羊,人": on a bank without 人 the wolf eats the sheep. "狼狼,羊": only wolves that outnumber the
   * sheep do; "狐,羊羊": a fox does unless the sheep outnumber it.
   */
  rules?: readonly string[];
  /** What everybody weighs, and how much the boat bears. */
  weights?: Readonly<Record<string, number>>;
  bears?: number;
  /** All trips to the far bank must carry alike many, and be so many at least. */
  equalTrips?: number;
}

/** Who eats whom on a bank, in the order of the rules. */
export function dangers(
  { rules = [] }: Crossing,
  bank: readonly string[],
): (readonly [eater: string, victim: string])[] {
  const count = (kind: string) => bank.filter((other) => other === kind).length;
  return rules.flatMap((rule) => {
    const [hunters, prey, guards = ''] = rule.split(',');
    const eater = bank.find((kind) => hunters.includes(kind));
    const victim = bank.find((kind) => prey.includes(kind));
    if (!eater || !victim || bank.some((kind) => guards.includes(kind))) return [];
    const surplus = count(eater) - count(victim);
    if (hunters.length > prey.length && surplus <= 0) return [];
    if (hunters.length < prey.length && surplus < 0) return [];
    return [[eater, victim]];
  });
}

export const isTooHeavy = (
  { weights = {}, bears = 0 }: Crossing,
  load: readonly string[],
): boolean => bears > 0 && load.reduce((sum, kind) => sum + weights[kind], 0) > bears;

const canRow = ({ rowers }: Crossing, load: readonly string[]): boolean =>
  load.some((kind) => !rowers || rowers.includes(kind));

type Bank = 'near' | 'far';

export interface Trip {
  /** Where everybody is, in the cast's order. */
  at: readonly (Bank | 'aboard')[];
  boat: Bank;
  /** How many have gone with each trip to the far bank, where that counts. */
  loads?: readonly number[];
  end?: 'eaten' | 'sunk' | 'uneven' | 'few';
}

/** Somebody by his number boards or goes ashore, or the boat crosses. */
export type Turn = number | 'row';

const opposite = (bank: Bank): Bank => (bank === 'near' ? 'far' : 'near');

export const kindsAt = ({ cast }: Crossing, { at }: Trip, where: Bank | 'aboard'): string[] =>
  [...cast].filter((_, i) => at[i] === where);

const isAcross = ({ at }: Trip): boolean => at.every((where) => where === 'far');

/** How a trip ends badly. */
function endOf(crossing: Crossing, trip: Trip): Trip['end'] {
  if (isTooHeavy(crossing, kindsAt(crossing, trip, 'aboard'))) return 'sunk';
  const banks = [kindsAt(crossing, trip, 'near'), kindsAt(crossing, trip, 'far')];
  if (banks.some((bank) => dangers(crossing, bank).length > 0)) return 'eaten';
  const { loads = [] } = trip;
  if (loads.some((load) => load !== loads[0])) return 'uneven';
  const { equalTrips = 0 } = crossing;
  const isLast = trip.boat === 'far' && trip.at.every((where) => where !== 'near');
  return isLast && loads.length < equalTrips ? 'few' : undefined;
}

export const rulesOf = (crossing: Crossing): Rules<Trip, Turn> => ({
  start: { at: Array.from(crossing.cast, () => 'near'), boat: 'near' },
  /** Of ways that are as short, a tip shows the one that rows as soon as it can. */
  *turns(trip) {
    const { at, boat } = trip;
    const load = kindsAt(crossing, trip, 'aboard');
    const hasSeat = load.length < (crossing.seats ?? Infinity);
    if (canRow(crossing, load)) yield 'row';
    for (const [i, where] of at.entries())
      if (where === 'aboard' || (where === boat && hasSeat)) yield i;
  },
  after(trip, turn) {
    const { at, boat, loads = [] } = trip;
    if (turn !== 'row') {
      const goal = at[turn] === 'aboard' ? boat : 'aboard';
      return { ...trip, at: at.map((where, i) => (i === turn ? goal : where)) };
    }
    const across: Trip = { at, boat: opposite(boat) };
    if (crossing.equalTrips)
      across.loads = boat === 'near' ? [...loads, kindsAt(crossing, trip, 'aboard').length] : loads;
    const end = endOf(crossing, across);
    return end ? { ...across, end } : across;
  },
  verdict: (trip) => (trip.end ? 'lost' : isAcross(trip) ? 'won' : undefined),
  /** Who is alike can stand for each other, and trips beyond those that are asked for change nothing. */
  key: ({ at, boat, loads = [] }) =>
    at
      .map((where, i) => crossing.cast[i] + where)
      .sort()
      .concat(boat, loads.slice(0, crossing.equalTrips).join())
      .join(),
});
