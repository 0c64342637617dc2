import { fromEach } from '../../kit/fromEach';
import type { Prefab } from '../../stage';
import { corners, crossings, fold, meals, walk } from './boards';
import { JOT_Gongzhu } from './JOT_Gongzhu';
import { JOT_lrcm } from './JOT_lrcm';
import { JOT_xycc } from './JOT_xycc';
import { cornerLevel, fenceLevel, walkLevel } from './prefab';

export const prefabs: Record<string, Prefab> = {
  ...fromEach(fold, (board) => () => fenceLevel(JOT_Gongzhu, board)),
  ...fromEach(corners, (board) => () => cornerLevel(board)),
  ...fromEach(meals, (board) => () => fenceLevel(JOT_lrcm, board)),
  ...fromEach(crossings, (board) => () => fenceLevel(JOT_xycc, board)),
  ...fromEach(walk, (board) => () => walkLevel(board)),
};
