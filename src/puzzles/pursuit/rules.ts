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
