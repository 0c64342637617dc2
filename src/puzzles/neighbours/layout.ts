import type { Point } from '../../stage';
import type { Exit } from './NearJudge';
import { MIDDLE } from './quarrel';
import type { Village } from './villages';

/** As high as all is on any screen; the land is at the top, and the visitors wait below it. */
export const HEIGHT = 948;
/** Of somebody. */
export const SIZE = 102;
/** So many wait in a row. */
const ROW = 6;

/** Rows of those who wait. */
function queue(count: number, middle: number): Point[] {
  const rows = Math.ceil(count / ROW);
  const across = Math.ceil(count / rows);
  return Array.from({ length: count }, (_, i) => ({
    x: ((i % across) - (across - 1) / 2) * Math.min(150, 680 / across),
    y: middle + ((rows - 1) / 2 - Math.floor(i / across)) * SIZE * 1.12,
  }));
}

export interface Layout {
  /** From the land's middle to its upper edge. */
  radius: number;
  exit: Exit;
  /** Where everybody is at first: residents, then visitors. */
  homes: readonly Point[];
}

export function layoutOf({ plots, residents = {}, visitors, isLoose }: Village): Layout {
  const highest = ({ outline }: (typeof plots)[number]) => Math.max(...outline.map(({ y }) => y));
  const radius = Math.max(...plots.map(highest));
  const hole = highest(plots[MIDDLE]);
  const exit = { away: radius + hole * 0.35, y: -radius - hole - 34, reach: 230 };
  const bottom = radius + 14 - HEIGHT;
  const lowest = isLoose ? exit.y - hole : -radius - 18;
  const settled = Object.keys(residents).map((plot) => plots[Number(plot)].middle);
  return { radius, exit, homes: [...settled, ...queue(visitors.length, (lowest + bottom) / 2)] };
}
