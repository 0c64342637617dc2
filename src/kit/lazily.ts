import type { Solution } from '../shell/solution';

/** Solutions that are searched only when somebody asks for one: some take a while. */
export const lazily = (
  finders: Readonly<Record<string, () => Solution>>,
): Record<string, Solution> =>
  Object.defineProperties(
    {},
    Object.fromEntries(
      Object.entries(finders).map(([name, get]) => [name, { enumerable: true, get }]),
    ),
  );
