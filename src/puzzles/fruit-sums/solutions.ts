import type { Solution } from '../../shell/solution';
import { answerOf } from './slips';
import { sums } from './sums';

/** Turns a wheel the shorter way. */
const turnTo = (name: string, digit: number): Solution =>
  Array.from({ length: Math.min(digit, 10 - digit) }, () => ({
    press: digit <= 5 ? `${name}Add` : `${name}Minus`,
  }));

export const enter = (answer: number): Solution => [
  ...turnTo('tens', Math.floor(answer / 10)),
  ...turnTo('ones', answer % 10),
  { press: 'confirm' },
];

export const solutions: Record<string, Solution> = Object.fromEntries(
  sums.map((sum, i) => [`17:${i + 1}`, enter(answerOf(sum))]),
);
