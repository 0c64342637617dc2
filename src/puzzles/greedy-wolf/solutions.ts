import { pageButtons, presses } from '../../shell/input';
import type { Solution } from '../../shell/solution';
import guides from './guides.json';

/** The ways that the guides show, by level. */
export const solutions: Record<string, Solution> = Object.fromEntries(
  guides.map((way, i) => [`25:${i + 1}`, [{ wait: 0.6 }, ...presses(way, pageButtons, 0.7)]]),
);
