import type { Ideas } from '../../shell/solution';
import { rivers } from './crossings';
import { play } from './solutions';

const { Level_KAV_WolfAndSheep: farm, Level_KAV_WolfAndSheep2: wolves } = rivers;

export const ideas: Ideas = {
  Level_KAV_WolfAndSheep: {
    'the cabbage first': play(farm, [['人', '菜']]),
    'the wolf first': play(farm, [['人', '狼']]),
  },
  Level_KAV_WolfAndSheep2: {
    'the sheep first': play(wolves, [['羊', '羊']]),
    'one of each': play(wolves, [['狼', '羊'], ['羊'], ['狼', '羊']]),
  },
};
