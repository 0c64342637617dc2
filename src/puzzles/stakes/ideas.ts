import { cellIn } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { middleOf, readField } from '../../kit/meadow';
import type { Ideas, Solution } from '../../shell/solution';
import { corners, crossings, fold, meals, walk } from './boards';
import type { Board } from './prefab';

/** Strokes over cells, written as "column,row column,row" with a bar between two strokes. */
function draws({ drawing }: Board, strokes: string): Solution {
  const field = readField(drawing);
  const placeOf = (cell: string) => {
    const [x, y] = cell.split(',').map(Number);
    return middleOf(field, cellIn(field.grid, { x, y }));
  };
  return strokes
    .split(' | ')
    .map((stroke) => ({ draw: stroke.split(' ').map(placeOf), in: 'GameArea' }));
}

const fences = (board: Board, ideas: Readonly<Record<string, string>>): Record<string, Solution> =>
  fromEach(ideas, (strokes) => [...draws(board, strokes), { press: 'okButton' }]);

export const ideas: Ideas = {
  // The other bundle uses these names, too.
  'bhmbMode/level_gongzhu_1': fences(fold.level_gongzhu_1, {
    'at the upper end of the gap': '4,5 7,5',
    'at its lower end': '4,7 7,7',
    slanting: '3,5 8,7',
    'stake by stake': '4,6 | 5,6 | 6,6 | 7,6',
    'a little too wide': '2,6 9,6',
    'around the wolf': '7,1 6,2 7,3 8,2 7,1',
  }),
  'bhmbMode/level_gongzhu_2': fences(fold.level_gongzhu_2, {
    'on the bridge, then before it': '6,5 7,5 | 6,7 7,7',
    'on the near bank': '5,7 8,7',
    'on the far bank': '5,4 8,4',
    'in front of the wolf': '2,3 4,3',
  }),
  'bhmbMode/level_gongzhu_6': fences(fold.level_gongzhu_6, {
    'in the wall': '4,4 6,4',
    'behind the wall': '4,5 6,5',
    'around the one outside': '8,6 9,7 8,8',
    'before the hedge': '6,10 6,12',
  }),
  level_langyang_1: fences(corners.level_langyang_1, {
    'in the gate': '7,14 11,14',
    'at the inner end of the gate': '7,13 11,13',
    'one in each corner': '0,0 | 18,0 | 0,19 | 18,19',
    'around a sheep': '7,5 6,6 7,7 8,6',
  }),
  level_jingcha_3: fences(corners.level_jingcha_3, {
    'in the door': '6,7 9,7',
    'right behind the door': '6,9 9,9',
    'on the way to the street': '12,15 15,15',
    'around the one outside': '11,12 12,11 13,12 12,13',
  }),
  level_xycc_1: fences(crossings.level_xycc_1, {
    'at the bridge': '2,6 3,6',
    'in the gap of the hedge': '6,7 6,10',
    'in front of the wolf': '8,7 8,9',
  }),
  level_xianjing_1: fences(crossings.level_xianjing_1, {
    'on both sides of the pits': '2,6 | 8,6',
    'right across the pits': '1,6 9,6',
    'above them': '2,5 | 8,5',
    'on one side': '2,6',
    'across the whole way': '3,8 6,8',
  }),
  level_lrcm_1: fences(meals.level_lrcm_1, {
    'in both gates': '9,2 9,3 | 9,10 9,11',
    'in all gates': '9,2 9,3 | 9,10 9,11 | 2,6',
    'inside of both gates': '8,2 8,3 | 8,10 8,11',
    'between the gardens': '3,6 5,6',
    'around the chick': '2,0 1,1 2,2 3,1',
  }),
  level_yzw_1: {
    'right of the opening': draws(walk.level_yzw_1, '13,16 13,15'),
    'far to the right': draws(walk.level_yzw_1, '15,14 15,16'),
    'in the middle of the opening': draws(walk.level_yzw_1, '11,15 11,16'),
  },
};
