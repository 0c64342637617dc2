import type { Rules } from '../../kit/turns';
import { commonCorners, neighboursOf } from './lands';
import type { Village } from './villages';

/** Who has no place yet. */
export const NOWHERE = -1;
/** The plot that may be loose. */
export const MIDDLE = 0;

export interface Peace {
  /** On which plot everybody is: first the residents, then the visitors. */
  at: readonly number[];
  isFree?: boolean;
  /** The masked one has been recognised. */
  isBare?: boolean;
  /** The last one, and all with whom he has quarrelled. */
  quarrel?: readonly number[];
}

/** Somebody gets a place, or the middle is pulled out. */
export type Deed = readonly [who: number, plot: number] | 'pull';

export const kindsIn = ({ residents = {}, visitors }: Village): string[] => [
  ...Object.values(residents),
  ...visitors,
];

/** Whoever would mind somebody on a plot. */
export function foesOf(village: Village): (peace: Peace, who: number, plot: number) => number[] {
  const kinds = kindsIn(village);
  const neighbours = neighboursOf(village.plots);
  return ({ at, isFree }, who, plot) =>
    at.flatMap((other, i) => {
      if (i === who || other === NOWHERE) return [];
      if (other === plot) return [i];
      const isApart = isFree && (other === MIDDLE || plot === MIDDLE);
      const isFriend = village.hasClans && kinds[i] === kinds[who];
      return !isApart && !isFriend && neighbours[plot].includes(other) ? [i] : [];
    });
}

export function rulesOf(village: Village): Rules<Peace, Deed> {
  const { plots, residents = {}, isLoose } = village;
  const kinds = kindsIn(village);
  const minders = foesOf(village);
  const fixed = Object.keys(residents).map(Number);
  const masked = fixed.indexOf(village.masked ?? NOWHERE);
  const isBesideMask = (plot: number) =>
    masked >= 0 && plot !== NOWHERE && commonCorners(plots[plot], plots[fixed[masked]]) > 0;
  return {
    start: { at: [...fixed, ...Array.from(village.visitors, () => NOWHERE)] },
    *turns({ at, isFree }) {
      for (const who of at.keys()) {
        if (who < fixed.length) continue;
        for (const plot of plots.keys()) yield [who, plot];
        yield [who, NOWHERE];
      }
      if (isLoose && !isFree) yield 'pull';
    },
    after(peace, deed) {
      if (deed === 'pull') return { ...peace, isFree: true };
      const [who, plot] = deed;
      const at = peace.at.map((old, i) => (i === who ? plot : old));
      const foes = plot === NOWHERE ? [] : minders(peace, who, plot);
      if (foes.length > 0) return { ...peace, at, quarrel: [who, ...foes] };
      return isBesideMask(plot) ? { ...peace, at, isBare: true } : { ...peace, at };
    },
    verdict({ at, quarrel }) {
      if (quarrel) return 'lost';
      return at.includes(NOWHERE) ? undefined : 'won';
    },
    key: ({ at, isFree }) =>
      at
        .map((plot, i) => `${kinds[i]}${plot}`)
        .sort()
        .concat(String(isFree))
        .join(),
    /** The more room is left for those who still need it, the better. */
    danger(peace) {
      const waiting = peace.at.flatMap((plot, i) => (plot === NOWHERE ? [i] : []));
      const room = waiting.map(
        (who) => [...plots.keys()].filter((plot) => minders(peace, who, plot).length === 0).length,
      );
      return waiting.length * 4 - room.reduce((sum, one) => sum + one, 0) / (room.length || 1);
    },
  };
}
