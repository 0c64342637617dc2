import type { Ideas } from '../../shell/solution';
import { load, tortoise } from './solutions';

const sail = { press: 'anniu' };

export const ideas: Ideas = {
  Level_PIM_Bridge: {
    'at once': [sail],
    'two stones': [...load(0, 3), sail],
    'all that lies on the quay': [...load(0, 1, 2, 3), sail],
    'what lies on the bridge first': [...tortoise, ...load(3, 2, 1, 0), sail],
  },
};
