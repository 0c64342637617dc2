import { distance } from '../../stage';
import { type Answer, drawn, freeFrom, moved } from './herd';
import type { Land } from './land';

/** By how near a way out is; what is equally near keeps its order. */
export function byExit({ spots, exits }: Land, points: readonly number[]): number[] {
  const away = (point: number) =>
    Math.min(...exits.map((exit) => distance(spots[point], spots[exit])));
  const least = points.map((point) => ({ point, far: Math.round(away(point) * 1000) }));
  return least.sort((a, b) => a.far - b.far).map(({ point }) => point);
}

/** It runs for the nearest way out, and goes into the pen only where nothing else is left. */
export const bolt: Answer = (land, herd) => {
  const [at] = herd.animals;
  const free = freeFrom(land, herd, at);
  const exits = free.filter((point) => land.exits.includes(point));
  const open = free.filter((point) => !land.pens.includes(point));
  const goal =
    exits.length > 0 ? drawn(herd, exits).one : free.length > 1 ? byExit(land, open)[0] : free[0];
  if (goal === undefined) return herd;
  const there = moved(herd, 0, goal);
  if (land.pens.includes(goal)) return { ...there, end: 'penned' };
  return land.exits.includes(goal) ? { ...there, end: 'escaped' } : there;
};

/** Those who aren't in the pen, in the order of the points on which they stand. */
export const inOrder = (points: readonly number[]): number[] =>
  [...points.keys()].filter((i) => points[i] >= 0).sort((a, b) => points[a] - points[b]);

/**
 * One that can goes to the first free point. Whether they give up depends on how many of them are
 * stuck; they win when all herders are.
 */
export const jostle =
  (isOver: (stuck: number, all: number) => boolean): Answer =>
  (land, herd) => {
    const cows = inOrder(herd.animals);
    const mobile = cows.filter((cow) => freeFrom(land, herd, herd.animals[cow]).length > 0);
    if (isOver(cows.length - mobile.length, cows.length)) return { ...herd, end: 'penned' };
    const { one: cow, herd: next } = drawn(herd, mobile);
    const there = moved(next, cow, freeFrom(land, herd, herd.animals[cow])[0]);
    const isCornered = there.herders.every((at) => freeFrom(land, there, at).length === 0);
    return isCornered ? { ...there, end: 'cornered' } : there;
  };
