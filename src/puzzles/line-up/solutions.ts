import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { rows } from './rows';
import { WordItem } from './WordItem';

/** Where the wanted character stands is told by chance. */
function point(level: Node, answer: string): Move | undefined {
  const item = level.getAllBelow(WordItem).find(({ word }) => word === answer);
  return item && { press: item.node.name };
}

export const solutions: Record<string, Solution> = Object.fromEntries(
  rows.map(({ answer }, i) => [
    `14:${i + 1}`,
    [{ press: 'btOk' }, { wait: 0.8 }, { watch: (level) => point(level, answer) }],
  ]),
);
