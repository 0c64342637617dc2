import { playTurns } from '../../kit/turns';
import type { Ideas } from '../../shell/solution';
import { fields, rulesOf } from './fields';
import type { Step } from './herd';
import { leading } from './solutions';

/** What somebody plays; points are letters. */
function play(name: string, ...steps: [herder: number, goal: string][]) {
  const turns = steps.map(([herder, goal]): Step => [herder, 'ABCDEFGHIJK'.indexOf(goal)]);
  return playTurns(rulesOf(fields[name]), turns, leading(fields[name]));
}

export const ideas: Ideas = {
  Level_KAV_FamerAndCattle3: {
    'one cat alone': play('Level_KAV_FamerAndCattle3', [0, 'E'], [0, 'B'], [0, 'A'], [0, 'C']),
  },
  Level_KAV_FamerAndCattle: {
    'straight towards her': play('Level_KAV_FamerAndCattle', [0, 'G'], [0, 'H']),
  },
  Level_KAV_FamerAndCattle1: {
    'around the town': play('Level_KAV_FamerAndCattle1', [0, 'E'], [0, 'D']),
  },
  level_6: { 'between the cows': play('level_6', [1, 'H']) },
  level_7: { 'the nearest farmer': play('level_7', [1, 'E'], [0, 'B']) },
};
