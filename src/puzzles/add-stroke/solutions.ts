import type { Solution } from '../../shell/solution';
import { times } from '../../stage';
import { PAD } from './nineSpace';
import { manyCharacters, newCharacter, type Problem } from './problems';

const REVEAL = 1.6;

/** Writes as many of the answers as are asked for. */
const answersOf = ({ lines, successCount }: Problem): Solution =>
  Object.values(lines)
    .slice(0, successCount)
    .flatMap((line) => [
      { draw: line.map((point) => times(point, PAD)), in: 'ziCom' },
      { press: 'btOk' },
      { wait: REVEAL },
    ]);

const byLevel = (mode: number, problems: readonly Problem[]) =>
  problems.map((problem, i) => [`${mode}:${i + 1}`, answersOf(problem)]);

export const solutions: Record<string, Solution> = Object.fromEntries([
  ...byLevel(12, newCharacter),
  ...byLevel(13, manyCharacters),
]);
