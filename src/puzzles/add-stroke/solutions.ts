/*
 * Turns the problems into scripts that draw a stroke on the pad, confirm it and wait. `solutions`
 * holds one for each level from its start, while `wayOn` continues a fightMode level from the
 * answers it already has.
 */
import type { Solution } from '../../shell/solution';
import { type Node, times } from '../../stage';
import { fightMode } from './fightMode';
import { PAD } from './paper';
import { manyCharacters, newCharacter, type Problem } from './problems';

/**
 * Slightly more than the 1.5 in which the pad's `showOver` fades a character in.
 */
const REVEAL = 1.6;

/** Writes as many answers as are asked for, besides those that are known. */
function write({ lines, successCount }: Problem, known: readonly string[] = []): Solution {
  const missing = Object.entries(lines).filter(([answer]) => !known.includes(answer));
  // With a `successCount` of 3 and one answer known, the first two missing ones are written.
  return missing
    .slice(0, successCount - known.length)
    .flatMap(([, line]) => [
      { draw: line.map((point) => times(point, PAD)), in: 'ziCom' },
      { press: 'btOk' },
      { wait: REVEAL },
    ]);
}

/**
 * Levels count from 1, so the first problem of mode 12 is "12:1".
 */
const byLevel = (mode: number, problems: readonly Problem[]) =>
  problems.map((problem, i) => [`${mode}:${i + 1}`, write(problem)]);

export const solutions: Record<string, Solution> = Object.fromEntries([
  ...byLevel(12, newCharacter),
  ...byLevel(13, manyCharacters),
]);

export function wayOn(level: Node): Solution | undefined {
  const mode = level.getBelow(fightMode);
  if (!mode) return undefined;
  const { problem, answerEdIdList, unconfirmed } = mode;
  // Answers written but not confirmed need only a press each; they count as known so that they
  // aren't drawn twice.
  return [
    ...unconfirmed.map(() => ({ press: 'btOk' })),
    ...write(problem, [...answerEdIdList, ...unconfirmed]),
  ];
}
