import type { Solution } from '../shell/solution';
import { fromEach } from './board';

/** Solutions that are searched only when somebody asks for one: some take a while. */
export const lazily = (
  finders: Readonly<Record<string, () => Solution>>,
): Record<string, Solution> =>
  Object.defineProperties(
    {},
    fromEach(finders, (get) => ({ enumerable: true, get })),
  );
