import { fromEach } from '../../kit/fromEach';
import type { Move, Solution } from '../../shell/solution';
import { type Guessing, guessings } from './feedback';
import { KAV_RandomPassWord } from './KAV_RandomPassWord';
import { Padlock } from './padlock';

/** Turns the wheels from 0 to a code, and tries it. */
export const dial = (code: string): Solution => [
  ...[...code].flatMap((digit, i) =>
    Array.from({ length: Number(digit) }, () => ({ press: `wheel${i}` })),
  ),
  { press: 'open' },
];

/** Turns a wheel on until it shows what the running level has drawn. */
const turnOn = (wheel: number): Move => ({
  watch(level) {
    const code = level.getBelow(KAV_RandomPassWord)?.AnswerPassWord;
    const shown = level.getBelow(Padlock)?.code;
    return code?.[wheel] === shown?.[wheel] ? { wait: 0 } : { press: `wheel${wheel}` };
  },
});

const guess = ({ digits, last }: Guessing): Solution => [
  ...Array.from({ length: digits * (last - 1) }, (_, i) => turnOn(i % digits)),
  { press: 'open' },
];

export const solutions: Record<string, Solution> = {
  Level_REM_BullsAndCows: dial('700'),
  Level_REM_BullsAndCows1: dial('1045'),
  ...fromEach(guessings, guess),
};
