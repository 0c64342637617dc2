import { byExit, inOrder } from './answers';
import { type Answer, drawn, freeFrom, type Herd, moved } from './herd';
import type { Land } from './land';

/** Outside the four corners lie four points, two and two opposite each other: B and G, D and E. */
const opposites = new Map([
  [1, 6],
  [6, 1],
  [3, 4],
  [4, 3],
]);
const isCorner = (point: number): boolean => !opposites.has(point);

/** What the cows see. They and the farmers are told apart by where they stand: A comes first. */
class Sight {
  readonly cows: readonly number[];
  readonly farmers: readonly number[];
  /** The first and the last cow, who may be the same. */
  readonly ends: readonly number[];

  constructor(
    private readonly land: Land,
    readonly herd: Herd,
  ) {
    this.cows = inOrder(herd.animals);
    this.farmers = [...herd.herders].sort((a, b) => a - b);
    this.ends = [this.cows[0], this.cows[this.cows.length - 1]];
  }

  at(cow: number): number {
    return this.herd.animals[cow];
  }
  free(point: number): number[] {
    return freeFrom(this.land, this.herd, point);
  }
  isJoined(a: number, b: number): boolean {
    return this.land.next[a].includes(b);
  }
  farmersBeside(cow: number): number {
    return this.farmers.filter((point) => this.isJoined(point, this.at(cow))).length;
  }
  facesFarmer(point: number): boolean {
    return this.farmers.includes(opposites.get(point) ?? -1);
  }

  /** The last ways out of farmers on corners, each with a cow beside him. */
  get traps(): number[] {
    return this.farmers
      .filter(isCorner)
      .filter((point) => this.cows.filter((cow) => this.isJoined(point, this.at(cow))).length === 1)
      .map((point) => this.free(point))
      .filter((ways) => ways.length === 1)
      .map(([way]) => way);
  }

  /** Between two farmers, and without a way. */
  get caught(): number[] {
    return this.cows.filter(
      (cow) => this.farmersBeside(cow) === 2 && this.free(this.at(cow)).length === 0,
    );
  }
}

/** Which cow goes, and what she has in mind. */
interface Plan {
  cow?: number;
  goal?: number;
  /** Not to the nearest exit, but to the next one. */
  isShy?: boolean;
  /** After the first farmer. */
  follows?: boolean;
}

/** The first step answers the farmer who stands outside. */
function opening({ herd, farmers }: Sight): Plan {
  const outside = farmers.find((point) => !isCorner(point));
  return outside === undefined ? {} : { cow: herd.herders.indexOf(outside) === 0 ? 1 : 0 };
}

/** The second one goes opposite the first farmer, if a cow can. */
function second(sight: Sight): Plan {
  const { cows, ends, farmers } = sight;
  const goal = opposites.get(farmers[0]) ?? -1;
  const able = ends.filter((cow) => sight.free(sight.at(cow)).includes(goal));
  return { cow: able.pop() ?? cows.filter((cow) => isCorner(sight.at(cow))).pop(), goal };
}

/** Later on a cow opposite a farmer goes, and all of them like to stand there. */
function later(sight: Sight): Plan {
  const { cows, ends, farmers } = sight;
  const plan: Plan = {};
  const faced = ends.filter((cow) => sight.facesFarmer(sight.at(cow)));
  if (faced.length === 2) plan.isShy = true;
  else plan.cow = faced[0] ?? cows.find((cow) => isCorner(sight.at(cow)));
  if (faced.length === 0 && plan.cow === undefined && sight.isJoined(farmers[0], farmers[1])) {
    plan.follows = true;
    plan.cow = cows.filter((cow) => sight.farmersBeside(cow) === 1).pop();
  }
  const eager = ends.filter((cow) => sight.free(sight.at(cow)).some((to) => sight.facesFarmer(to)));
  plan.cow = eager.pop() ?? plan.cow;
  if (sight.traps.length > 0)
    plan.cow = cows.reduce((best, cow) =>
      sight.farmersBeside(cow) < sight.farmersBeside(best) ? cow : best,
    );
  return plan;
}

/** What comes later here counts more. */
function goalOf(sight: Sight, { goal, isShy, follows }: Plan, cow: number, ways: number[]): number {
  if (ways.length === 1) return ways[0];
  const other = sight.cows.find((one) => one !== cow);
  const trap = sight.traps.find((point) => ways.includes(point));
  const apart = ways.filter((way) => other !== undefined && !sight.isJoined(way, sight.at(other)));
  const behind = ways.filter((way) => follows && sight.isJoined(way, sight.farmers[0]));
  return (
    (other === undefined ? undefined : (trap ?? apart.pop())) ??
    ways.find((way) => way === goal) ??
    behind.pop() ??
    ways[isShy ? 1 : 0]
  );
}

/** Two cows who know the land and each other; the one whom the farmers hem in goes into the pen. */
export const outwit: Answer = (land, herd) => {
  const { steps = 0 } = herd;
  const sight = new Sight(land, herd);
  const { cows, ends, caught } = sight;
  const plan = [opening, second, later][steps](sight);
  const rest = {
    ...herd,
    animals: herd.animals.map((point, cow) => (caught.includes(cow) ? -1 : point)),
  };
  if (caught.length === cows.length) return { ...rest, end: 'penned' };
  const thrown = drawn(rest, plan.isShy ? cows : [ends[1], ends[0]]);
  const cow = plan.cow ?? thrown.one;
  const ways = byExit(land, sight.free(sight.at(cow)));
  if (ways.length === 0) return rest;
  const there = {
    ...moved(plan.cow === undefined ? thrown.herd : rest, cow, goalOf(sight, plan, cow, ways)),
    steps: Math.min(2, steps + 1),
  };
  const now = new Sight(land, there);
  const isCornered = now.farmers.some(
    (point) =>
      now.free(point).length === 0 &&
      now.cows.filter((one) => now.isJoined(point, now.at(one))).length === 2,
  );
  return isCornered ? { ...there, end: 'cornered' } : there;
};
