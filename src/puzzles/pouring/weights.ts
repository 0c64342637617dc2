import type { Rules } from '../../kit/turns';
import { type Glass, type Pour, pours, startOf, type Waters } from './pour';

export const SIDES = ['left', 'right'] as const;
export type Side = (typeof SIDES)[number];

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

const isEmpty = ({ water }: Waters, item: number): boolean => isVessel(item) && water[item] === 0;

/** As one would tell it: on the left what is known, and then, on the right, an empty cup. */
const inOrder = (scales: Scales): number[] => {
  const items = [0, 1, 2, 3, 4];
  return [
    ...items.filter((item) => !isEmpty(scales, item)),
    ...items.filter((item) => isEmpty(scales, item)),
  ];
};

/** Water is weighed against weights, and then against water. */
export const weighing: Rules<Scales, Deed> = {
  start: { ...startOf(vessels), left: [], right: [], uses: USES },
  *turns(scales) {
    yield* pours(vessels, scales);
    for (const item of inOrder(scales)) {
      for (const on of isEmpty(scales, item) ? (['right', 'left'] as const) : SIDES)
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

/** The same for whoever pours nothing but what the balance measures, or from cup to cup. */
export const measuring: Rules<Scales, Deed> = {
  ...weighing,
  *turns(scales) {
    for (const deed of weighing.turns(scales)) {
      const isMeasured = weighing.after(scales, deed).uses < scales.uses;
      if (!('from' in deed) || isMeasured || (deed.from > 0 && deed.to > 0)) yield deed;
    }
  },
};
