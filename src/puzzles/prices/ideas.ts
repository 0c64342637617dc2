import type { Ideas, Move } from '../../shell/solution';
import { buy, times, weigh } from './solutions';

const change: Move[] = [{ press: 'change' }, { wait: 0.8 }];

export const ideas: Ideas = {
  level_maiCai: {
    'the one for 20.1': buy('4_20.1'),
    'the cheapest ones': buy(...Array.from({ length: 12 }, () => '0_0.1')),
    'reduced ones': buy('4_15', '3_5'),
  },
  level_maiCai_2: {
    'the one for 100.1': buy('5_100.1'),
    'adds up fruit that nobody has nibbled at': buy(
      ...times(4, '4_16.5'),
      ...times(2, '3_8'),
      ...times(2, '0_5.7'),
      ...times(3, '2_2.2'),
    ),
  },
  level_icecream_1: {
    'the plain ones': [weigh(0.5, 0), weigh(66, 2)],
    'small money first': [weigh(0.5, 0), weigh(0.5, 1), weigh(3, 2), ...change, weigh(6, 7)],
  },
};
