import type { Move } from '../shell/solution';

/** A move as it stands in a file of solutions. */
export const written = (move: Move): string =>
  JSON.stringify(move)
    .replace(/"(\w+)":/g, '$1: ')
    .replaceAll('"', "'");
