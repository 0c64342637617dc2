import { fromEach } from '../../kit/board';
import type { Prefab } from '../../stage';
import { fold } from './boards';
import { JOT_Gongzhu } from './JOT_Gongzhu';
import { stakeLevel } from './prefab';

export const prefabs: Record<string, Prefab> = {
  ...fromEach(fold, (board) => () => stakeLevel(JOT_Gongzhu, board)),
};
