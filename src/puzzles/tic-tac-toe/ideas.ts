import { playTurns } from '../../kit/turns';
import type { Ideas, Solution } from '../../shell/solution';
import { type Move, playing } from './game';
import { placing } from './solutions';

/** Nobody moves before the first wolf sits. */
const play = (...moves: Move[]): Solution => [
  { wait: 0.8 },
  ...playTurns(playing(), moves, placing),
];

export const ideas: Ideas = {
  level_4: {
    'small sheep side by side': play([0, 1], [1, 3]),
  },
};
