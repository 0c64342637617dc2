import type { Ideas } from '../../shell/solution';
import type { Deed } from './share';
import { share } from './solutions';

const quartered = (good: number): Deed[] => [{ cut: good }, { cut: good }];
const all = (give: number, ...to: number[]): Deed[] => to.map((one) => ({ give, to: one }));

export const ideas: Ideas = {
  Level_DU_SanCaiSiYang: {
    'a cabbage for each of three': [
      ...all(0, 0),
      ...all(1, 1),
      ...all(2, 2),
      'done' as const,
    ].flatMap(share),
    'halves first, and the last one in quarters': [
      { cut: 0 },
      { cut: 1 },
      ...all(0, 0, 1),
      ...all(1, 2, 3),
      ...quartered(2),
      ...all(2, 0, 1, 2, 3),
      'done' as const,
    ].flatMap(share),
    'quarters for everybody': [
      ...quartered(0),
      ...quartered(1),
      ...quartered(2),
      ...all(0, 0, 1, 2, 3),
      ...all(1, 0, 1, 2, 3),
      ...all(2, 0, 1, 2, 3),
      'done' as const,
    ].flatMap(share),
  },
  Level_KAV_CutMeat: {
    'a steak for the dog, one for the pig': [...all(0, 0), ...all(1, 1), 'done' as const].flatMap(
      share,
    ),
    'some for everybody': [{ cut: 0 }, ...all(0, 0, 1), ...all(1, 2), 'done' as const].flatMap(
      share,
    ),
    'halves for the dog and the pig': [
      { cut: 0 },
      { cut: 1 },
      ...all(0, 0, 1),
      ...all(1, 0, 1),
      'done' as const,
    ].flatMap(share),
  },
};
