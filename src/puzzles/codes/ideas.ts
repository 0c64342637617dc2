import type { Ideas } from '../../shell/solution';
import { dial } from './solutions';

export const ideas: Ideas = {
  Level_REM_BullsAndCows: {
    'all alike': dial('111'),
    'two different digits for one character': dial('710'),
  },
  Level_REM_BullsAndCows1: {
    'what the mirror shows': dial('0115'),
    'the same in the afternoon': dial('1315'),
  },
};
