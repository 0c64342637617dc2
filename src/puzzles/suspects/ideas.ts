import type { Ideas } from '../../shell/solution';
import { accuse } from './solutions';

export const ideas: Ideas = {
  Level_JOT_people_1: { 'the king, for the crown': accuse(3) },
};
