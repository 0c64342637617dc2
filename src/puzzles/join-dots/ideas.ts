import { fromEach } from '../../kit/fromEach';
import type { Ideas } from '../../shell/solution';
import { type DotBoard, solutionOf } from './board';
import { boards, round } from './boards';

type Ways = DotBoard['ways'];

const others: Record<string, Record<string, Ways>> = {
  Level_DU_HuaXianLianDian: {
    'winding the other way': {
      a: '4,0.9 5,2 4,3 3,2 2,1.1 1,2 1.5,3.5 3,5',
      b: '2.7,3.3 4.2,3.9',
      c: '3,1 2,0.4 0.4,1.4 0.1,3',
    },
    'behind the upper end': { a: '', b: '2,1 3,-0.4 5.9,2', c: '4,4 3,6.4 2,5.9' },
  },
  Level_KAV_HuaXianLianDian1: {
    'below instead of above': { a: '0,5.6 0.5,6', b: '6,0', c: '', d: '5,4.2 4,5 1.4,5' },
  },
  Level_KAV_HuaXianLianDian2: {
    'two of them between': { a: '3,5.5', b: '', c: '1.6,3.4 3,4.6 4.4,3.4' },
  },
  Level_KAV_HuaXianLianDian3: {
    'in wide bows': {
      a: '5.5,0.1 4,-0.1 2.1,1.3 2.1,2.6 4.1,4.1 3.2,5.4 1.2,6.2 0.1,5.4',
      b: '0,3 1,4',
      c: '5.5,2.5 6,3.5',
      d: '',
      e: '',
    },
  },
  Level_REM_HuaXianLianDian1: {
    'around the left side': { a: '', b: '3,0 -0.3,0 -0.3,6.2 3,6.2', c: '0.3,1 0.3,5' },
  },
};

const tried = Object.entries({ ...round, ...boards }).map(([name, board]) => {
  const plays: Record<string, Ways> = { straight: {}, ...others[name] };
  return [name, fromEach(plays, (ways) => solutionOf({ ...board, ways }))] as const;
});

export const ideas: Ideas = Object.fromEntries(tried);
