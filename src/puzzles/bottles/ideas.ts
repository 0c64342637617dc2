import type { Ideas } from '../../shell/solution';
import { drops, steps } from './solutions';

export const ideas: Ideas = {
  level_fullBottle: {
    'from large to small': drops('012222'),
    'the pig, then his apples': drops('022221'),
    'from small to large': drops('222210'),
    'the crate first': drops('122220'),
    'one apple too late': drops('222021'),
  },
  level_fullBottle8: {
    'the largest ones': steps('+_5', 'x_5', 'x_5'),
    'a little of everything': steps('+_3', '+_5', 'x_2'),
    'too few by a little': steps('+_3', '+_3', 'x_5'),
    'too many by a little': steps('+_5', '+_5', 'x_5'),
    'the other order': steps('+_5', '+_3', 'x_5'),
  },
};
