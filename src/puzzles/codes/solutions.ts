import type { Solution } from '../../shell/solution';

/** Turns the wheels from 0 to a code, and tries it. */
export const dial = (code: string): Solution => [
  ...[...code].flatMap((digit, i) =>
    Array.from({ length: Number(digit) }, () => ({ press: `wheel${i}` })),
  ),
  { press: 'open' },
];

export const solutions: Record<string, Solution> = {
  Level_REM_BullsAndCows: dial('700'),
  Level_REM_BullsAndCows1: dial('1045'),
};
