import type { Ideas } from '../../shell/solution';
import { callDog, count } from './solutions';

export const ideas: Ideas = {
  Level_DU_JiTuTongLong: {
    calculates: [...count('left', 8), ...count('right', 12), { press: 'confirm' }],
    'as many of each': [...count('left', 10), ...count('right', 10), { press: 'confirm' }],
    'the other way round': [...count('left', 12), ...count('right', 8), { press: 'confirm' }],
  },
  Level_DU_NiuYangTongJuan: {
    'nine animals': [...count('sheep', 3), ...count('cow', 6), { press: 'confirm' }],
    'ten without the dog': [...count('sheep', 3), ...count('cow', 7), { press: 'confirm' }],
    'the dog first': [...callDog, ...count('cow', 6), ...count('sheep', 3), { press: 'confirm' }],
    'the dog and eight others': [
      ...callDog,
      ...count('sheep', 3),
      ...count('cow', 5),
      { press: 'confirm' },
    ],
  },
};
