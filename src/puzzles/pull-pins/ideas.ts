import type { Ideas } from '../../shell/solution';
import { pulls } from './solutions';

export const ideas: Ideas = {
  level_cat_1: {
    'from top to bottom': pulls('gate floor gate2'),
    'from bottom to top': pulls('gate2 floor gate'),
    'everything, from top to bottom': pulls('gate floor gate2 shelf'),
    'everything, from bottom to top': pulls('shelf gate2 floor gate'),
  },
  level_cat_2: {
    'the cart first': pulls('gate 2 floor'),
    'the crate while the cart is on its way': pulls('gate 2 floor hook'),
    'the crate, then the cart': pulls('hook gate floor'),
    'from bottom to top': pulls('base shelf hook floor gate'),
  },
  level_cat_3: {
    'from top to bottom': pulls('gate 2 gate2'),
    'the long pin first': pulls('bar gate gate2'),
    'all upright pins': pulls('bar dang gate2 gate'),
    'the pin below the cheese': pulls('shelf bar gate2 gate'),
  },
  level_cat_4: {
    'the bomb, and the mouse at once': pulls('gate floor gate2'),
    'the way before the bomb': pulls('floor gate 3 gate2'),
    'the mouse first': pulls('gate2 gate floor'),
    'from bottom to top': pulls('shelf floor gate 2 gate2'),
  },
  level_cat_5: {
    'from left to right': pulls('chazi1 1 chazi2'),
    'the second pin first': pulls('chazi2 chazi1 2 floor'),
    'the way before the cart': pulls('floor chazi2 chazi1'),
    'the lowest upright pin, too': pulls('dang chazi2 chazi1 2 floor'),
  },
};
