import { fromEach } from '../../kit/fromEach';
import type { Prefab } from '../../stage';
import { circuitLevel, dotLevel } from './board';
import { boards, circuit, round } from './boards';
import { KAV_HuaXianLianDian, Level_DU_HuaXianLianDian } from './KAV_HuaXianLianDian';

export const prefabs: Record<string, Prefab> = {
  ...fromEach(round, (board) => () => dotLevel(Level_DU_HuaXianLianDian, board)),
  Level_KAV_CircuitConnection: () => circuitLevel(circuit),
  ...fromEach(boards, (board) => () => dotLevel(KAV_HuaXianLianDian, board)),
};
