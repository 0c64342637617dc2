import type { Ideas } from '../../shell/solution';
import { cook } from './solutions';

export const ideas: Ideas = {
  Level_DU_JianJiDan: {
    'one after the other, each half done': [
      { put: 2 },
      { put: 1 },
      'fry' as const,
      { take: 1 },
      { put: 0 },
      { flip: 2 },
      'fry' as const,
      { put: 1 },
      { flip: 1 },
      { flip: 0 },
      'fry' as const,
    ].flatMap(cook),
    'two eggs, and then the third': [
      { put: 0 },
      { put: 1 },
      'fry' as const,
      { flip: 0 },
      { flip: 1 },
      'fry' as const,
      { put: 2 },
      'fry' as const,
      { flip: 2 },
      'fry' as const,
    ].flatMap(cook),
    'two eggs that nobody turns over': [
      { put: 0 },
      { put: 1 },
      'fry' as const,
      'fry' as const,
    ].flatMap(cook),
  },
};
