import { type Direction, directions, type Point, plus } from '../../stage';

type Diagonal = 'upRight' | 'downLeft' | 'upLeft' | 'downRight';
export type Way = Direction | Diagonal;

/** Columns and rows that a road leads on; rows count downwards. */
const steps: Readonly<Record<Way, Point>> = {
  ...directions,
  upRight: { x: 1, y: -1 },
  downLeft: { x: -1, y: 1 },
  upLeft: { x: -1, y: -1 },
  downRight: { x: 1, y: 1 },
};
const ways = Object.keys(steps) as Way[];

/** Two places on a map of crossroads that a road joins. */
export type Road = readonly [number, number];

export interface Town {
  columns: number;
  rows: number;
  /** Rows whose neighbours are not joined. */
  apart?: readonly number[];
  /** Roads from corner to corner. */
  diagonals: readonly Road[];
}

/** The place that way from a crossroads, -1 beyond the edge. */
export function placeAt({ columns, rows }: Town, from: number, way: Way): number {
  const { x, y } = plus({ x: from % columns, y: Math.floor(from / columns) }, steps[way]);
  return x >= 0 && x < columns && y >= 0 && y < rows ? x + y * columns : -1;
}

const joins = (road: Road, a: number, b: number): boolean => road.includes(a) && road.includes(b);

/** Where a road leads from there, by the way it takes. */
export function roadsFrom(town: Town, from: number): Map<Way, number> {
  const row = Math.floor(from / town.columns);
  const isOpen = (way: Way, to: number) => {
    if (way === 'up' || way === 'down') return true;
    if (way === 'left' || way === 'right') return !town.apart?.includes(row);
    return town.diagonals.some((road) => joins(road, from, to));
  };
  return new Map(
    ways
      .map((way): [Way, number] => [way, placeAt(town, from, way)])
      .filter(([way, to]) => to >= 0 && isOpen(way, to)),
  );
}

/**
 * Where the hunted one may run: out of the hunter's reach if he can, else anywhere but into his arms.
 * His very first step never leads to the left.
 */
export function flights(town: Town, prey: number, hunter: number, isFirst = false): number[] {
  const reach = new Set(roadsFrom(town, hunter).values());
  const open = [...roadsFrom(town, prey)]
    .filter(([way, to]) => to !== hunter && !(isFirst && way === 'left'))
    .map(([, to]) => to);
  const safe = open.filter((to) => !reach.has(to));
  return safe.length > 0 ? safe : open;
}

/** So often are all moves weighed; after that nothing changes any more. */
const ROUNDS = 60;
const FAR = 99;

/** Where the hunter should go from any two places, if he wants to catch the prey soon. */
export type Plan = (hunter: number, prey: number) => number;

export function* planHunt(town: Town): Generator<void, Plan> {
  const count = town.columns * town.rows;
  // How many moves he needs on the average, by both places.
  let needed = new Map<number, number>();
  const after = (to: number, prey: number): number => {
    if (to === prey) return 0;
    const ways = flights(town, prey, to);
    return ways.reduce((sum, way) => sum + (needed.get(to * count + way) ?? 0), 0) / ways.length;
  };
  const best = (hunter: number, prey: number): [place: number, moves: number] => {
    const moves = [...roadsFrom(town, hunter).values()].map((to): [number, number] => [
      to,
      1 + after(to, prey),
    ]);
    return moves.reduce((a, b) => (b[1] < a[1] ? b : a), [hunter, FAR]);
  };
  for (let round = 0; round < ROUNDS; round++) {
    yield;
    const next = new Map<number, number>();
    for (let hunter = 0; hunter < count; hunter++)
      for (let prey = 0; prey < count; prey++)
        if (prey !== hunter) next.set(hunter * count + prey, best(hunter, prey)[1]);
    needed = next;
  }
  return (hunter, prey) => best(hunter, prey)[0];
}
