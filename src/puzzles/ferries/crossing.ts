import { shortestChain } from '../../kit/board';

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
}

/** Who eats whom on a bank, nobody when all is well. */
export function danger(
  { rules = [] }: Crossing,
  bank: readonly string[],
): readonly [eater: string, victim: string] | null {
  const count = (kind: string) => bank.filter((other) => other === kind).length;
  for (const rule of rules) {
    const [hunters, prey, guards = ''] = rule.split(',');
    const eater = bank.find((kind) => hunters.includes(kind));
    const victim = bank.find((kind) => prey.includes(kind));
    if (!eater || !victim || bank.some((kind) => guards.includes(kind))) continue;
    const surplus = count(eater) - count(victim);
    if (hunters.length > prey.length && surplus <= 0) continue;
    if (hunters.length < prey.length && surplus < 0) continue;
    return [eater, victim];
  }
  return null;
}

export const isTooHeavy = (
  { weights = {}, bears = 0 }: Crossing,
  load: readonly string[],
): boolean => bears > 0 && load.reduce((sum, kind) => sum + weights[kind], 0) > bears;

export const canRow = ({ rowers }: Crossing, load: readonly string[]): boolean =>
  load.some((kind) => !rowers || rowers.includes(kind));

/** What is left of a group without some of them. */
function without(group: readonly string[], some: readonly string[]): string[] {
  const left = [...group];
  for (const kind of some) left.splice(left.indexOf(kind), 1);
  return left;
}

/** All loads of a bank, those that are alike only once. */
function* loads(bank: readonly string[], seats: number): Generator<string[]> {
  const kinds = [...new Set(bank)].sort();
  function* fill(from: number, load: string[]): Generator<string[]> {
    if (load.length > 0) yield load;
    if (load.length === seats) return;
    for (let i = from; i < kinds.length; i++) {
      const kind = kinds[i];
      const used = load.filter((other) => other === kind).length;
      if (used < bank.filter((other) => other === kind).length) yield* fill(i, [...load, kind]);
    }
  }
  yield* fill(0, []);
}

/** A shortest way across: who goes with each trip. */
export function tripsOf(crossing: Crossing): string[][] {
  const start = { near: [...crossing.cast].sort(), far: [] as string[], isNear: true };
  const trips = ({ near, far, isNear }: typeof start) => {
    const [here, there] = isNear ? [near, far] : [far, near];
    return [...loads(here, crossing.seats ?? here.length)].flatMap((load) => {
      const left = without(here, load);
      const isFine =
        canRow(crossing, load) &&
        !isTooHeavy(crossing, load) &&
        !danger(crossing, left) &&
        !danger(crossing, there);
      if (!isFine) return [];
      const joined = [...there, ...load].sort();
      return [{ near: isNear ? left : joined, far: isNear ? joined : left, isNear: !isNear }];
    });
  };
  const chain = shortestChain(start, trips, ({ near }) => near.length === 0);
  if (!chain) throw new Error('They can not get across');
  return chain
    .slice(1)
    .map(({ near, isNear }, i) =>
      isNear ? without(near, chain[i].near) : without(chain[i].near, near),
    );
}
