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

// They sleep, until the clock rings.
solutions['14:16'].splice(2, 0, { tap: 'bells' }, { wait: 0.6 });

// The first touch takes his sunshade away.
const inShade = solutions['14:17'];
inShade.push({ wait: 0.7 }, inShade[2]);
