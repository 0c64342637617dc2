import { fromEach } from '../../kit/board';
import type { Prefab } from '../../stage';
import { dotLevel } from './board';
import { boards, round } from './boards';
import { KAV_HuaXianLianDian, Level_DU_HuaXianLianDian } from './KAV_HuaXianLianDian';

export const prefabs: Record<string, Prefab> = {
  ...fromEach(round, (board) => () => dotLevel(Level_DU_HuaXianLianDian, board)),
  ...fromEach(boards, (board) => () => dotLevel(KAV_HuaXianLianDian, board)),
};
