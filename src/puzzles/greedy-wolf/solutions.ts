import { lazily } from '../../kit/lazily';
import { pageButtons, presses } from '../../shell/input';
import type { Solution } from '../../shell/solution';
import guides from './guides.json';
import { worldOfLevel } from './maps';
import { solve } from './solve';

const steps = (way: string): Solution => [{ wait: 0.6 }, ...presses(way, pageButtons, 0.7)];

/** The ways that the guides show, by level. */
export const solutions = lazily({
  ...Object.fromEntries(guides.map((way, i) => [`25:${i + 1}`, () => steps(way)])),
  '25:901': () => steps(solve(worldOfLevel(901))),
});
