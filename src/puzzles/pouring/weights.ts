import type { Rules } from '../../kit/turns';
import { type Glass, type Pour, pours, startOf, type Waters } from './pour';

export type Side = 'left' | 'right';

/** Three vessels, and weights that are numbered after them. */
export const vessels: readonly Glass[] = [
  { capacity: 140, start: 140, goal: 90 },
  { capacity: 70, goal: 50 },
  { capacity: 70, goal: 50 },
];
export const WEIGHTS = [7, 2] as const;
/** How often the balance may come to rest level. */
const USES = 3;

export interface Scales extends Waters {
  left: readonly number[];
  right: readonly number[];
  uses: number;
}

export type Deed = Pour | { put: number; on: Side } | { off: number };

export const isVessel = (item: number): boolean => item < vessels.length;

const weightOf = ({ water }: Waters, item: number): number =>
  isVessel(item) ? water[item] : WEIGHTS[item - vessels.length];

export const loadOf = (scales: Scales, side: Side): number =>
  scales[side].reduce((sum, item) => sum + weightOf(scales, item), 0);

export const sideOf = ({ left, right }: Pick<Scales, Side>, item: number): Side | undefined =>
  left.includes(item) ? 'left' : right.includes(item) ? 'right' : undefined;

const without = (scales: Scales, item: number): Scales => ({
  ...scales,
  left: scales.left.filter((other) => other !== item),
  right: scales.right.filter((other) => other !== item),
});

/** Whether it finds room there: a second vessel does not. */
export const mayStand = (scales: Scales, item: number, on: Side): boolean =>
  scales.uses > 0 &&
  !scales[on].includes(item) &&
  !(isVessel(item) && scales[on].some((other) => isVessel(other)));

/** Coming to rest level costs a use, and without any the balance falls and all goes home. */
function weigh(scales: Scales): Scales {
  const load = loadOf(scales, 'left');
  if (scales.uses === 0 || load === 0 || load !== loadOf(scales, 'right')) return scales;
  const uses = scales.uses - 1;
  return uses > 0 ? { ...scales, uses } : { ...scales, uses, left: [], right: [] };
}

/** Up to where a vessel is filled: whoever pours stops when the balance is level. */
function stopAt(scales: Scales, { from, to }: Pour): number {
  const { capacity } = vessels[to];
  const side = sideOf(scales, to);
  if (!side || sideOf(scales, from)) return capacity;
  const others = loadOf(scales, side) - scales.water[to];
  const stop = loadOf(scales, side === 'left' ? 'right' : 'left') - others;
  return stop <= scales.water[to] || stop > capacity ? capacity : stop;
}

function pour(scales: Scales, { from, to }: Pour): Scales {
  const gets = Math.min(scales.water[from], stopAt(scales, { from, to }) - scales.water[to]);
  const change = (i: number) => (i === to ? gets : i === from ? -gets : 0);
  const water = scales.water.map((now, i) => now + change(i));
  return { ...without(scales, from), water };
}

/** Water is weighed against weights, and then against water. */
export const weighing: Rules<Scales, Deed> = {
  start: { ...startOf(vessels), left: [], right: [], uses: USES },
  *turns(scales) {
    yield* pours(vessels, scales);
    for (let item = 0; item < vessels.length + WEIGHTS.length; item++) {
      for (const on of ['left', 'right'] as const)
        if (mayStand(scales, item, on)) yield { put: item, on };
      if (sideOf(scales, item)) yield { off: item };
    }
  },
  after(scales, deed) {
    if ('from' in deed) return weigh(pour(scales, deed));
    if ('off' in deed) return weigh(without(scales, deed.off));
    const rest = without(scales, deed.put);
    return weigh({ ...rest, [deed.on]: [...rest[deed.on], deed.put] });
  },
  verdict: ({ water }) => (water.includes(50) && water.includes(90) ? 'won' : undefined),
  /** Both cups are alike, and so are both sides. */
  key(scales) {
    const plates = (['left', 'right'] as const).map((side) =>
      scales[side]
        .map((item) => (isVessel(item) ? `${item > 0 ? 'c' : 'v'}${scales.water[item]}` : item))
        .sort()
        .join(),
    );
    const [large, ...small] = scales.water;
    return [large, ...small.sort((a, b) => a - b), ...plates.sort(), scales.uses].join(' ');
  },
};
