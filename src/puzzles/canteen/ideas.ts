import type { Ideas } from '../../shell/solution';
import { serve, shake } from './solutions';

export const ideas: Ideas = {
  level_dacai: {
    'vegetables only, then meat': [
      ...serve('0_s', 0),
      ...serve('1_s', 1),
      ...serve('0_t', 3),
      ...serve('2_r', 2),
    ],
    'a shaky hand': [
      ...serve('0_r', 2, 1),
      ...serve('1_r', 1, 2),
      ...serve('0_t', 3, 1),
      ...serve('2_r', 0, 1),
    ],
    'as stingy as can be': [{ tap: '0_r' }, { wait: 1.3 }, ...shake(8)],
  },
  level_dacai3: {
    'no shaking at all': [
      ...serve('0_r', 0),
      ...serve('1_r', 1),
      ...serve('0_t', 2),
      ...serve('0_s', 3),
    ],
    'a little left of everything': [
      ...serve('1_r', 0, 4),
      ...serve('0_r', 1, 4),
      ...serve('2_r', 3, 4),
      ...serve('0_s', 3, 4),
      ...serve('0_t', 2, 1),
    ],
  },
};
