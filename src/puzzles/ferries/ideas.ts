import type { Ideas } from '../../shell/solution';
import { rivers } from './crossings';
import { play } from './solutions';

const { Level_KAV_WolfAndSheep: farm, Level_KAV_WolfAndSheep2: wolves } = rivers;

export const ideas: Ideas = {
  Level_KAV_WolfAndSheep: {
    'the cabbage first': play(farm, 0, 3, 'row'),
    'the wolf first': play(farm, 0, 2, 'row'),
  },
  Level_KAV_WolfAndSheep2: {
    'the sheep first': play(wolves, 3, 4, 'row'),
    'one of each': play(wolves, 0, 3, 'row', 0, 'row', 1, 'row'),
  },
};
