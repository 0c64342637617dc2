import type { Ideas } from '../../shell/solution';
import { ROUND_THE_BACK } from './boards';
import { middleIn } from './looks';
import { drag } from './solutions';

const flick = { seconds: 0.1 };

export const ideas: Ideas = {
  Level_KAV_RedBlock1: {
    'the other way': [drag(middleIn(4, 4), middleIn(4, 1)), drag(middleIn(3, 3), middleIn(5, 3))],
    'two flicks': [
      { ...drag(middleIn(4, 4), middleIn(4, 6)), ...flick },
      { wait: 0.3 },
      { ...drag(middleIn(3, 3), middleIn(4, 3)), ...flick },
    ],
  },
  'normalMode/Level_KAV_RedBlock2': {
    'one post after the other': [
      drag(middleIn(3, 5), middleIn(4, 5)),
      drag(middleIn(3, 3), middleIn(3, 4)),
      drag(middleIn(4, 2), middleIn(4, 4)),
    ],
  },
  [ROUND_THE_BACK]: {
    'a little to the left': [
      drag(middleIn(1, 3), middleIn(0, 3)),
      { wait: 1 },
      drag(middleIn(4, 3), middleIn(5, 3)),
    ],
    'two flicks': [
      { ...drag(middleIn(1, 3), middleIn(-1, 3)), ...flick },
      { wait: 1 },
      { ...drag(middleIn(4, 3), middleIn(5, 3)), ...flick },
    ],
  },
};
