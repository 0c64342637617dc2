import type { Solution } from '../../shell/solution';

/** Types letters, "." for a blank, and lets them fall. */
export const typed = (entry: string): Solution => [
  ...[...entry].map((char) => ({ press: char === '.' ? 'kg' : char })),
  { press: 'startBtn' },
];

export const solutions: Record<string, Solution> = {
  level_character_1: typed('q..l'),
  level_character_2: typed('y..k'),
};
