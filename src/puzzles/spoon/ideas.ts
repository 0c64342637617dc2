import type { Ideas } from '../../shell/solution';
import { fill } from './solutions';

export const ideas: Ideas = {
  level_shaoMeat_1: { 'a full spoon': fill(100), 'a little at first': fill(15) },
};
