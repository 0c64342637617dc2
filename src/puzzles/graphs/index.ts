import { graphBoard, onBoard } from '../../kit/board';
import type { Prefab } from '../../stage';
import { cat, house } from './boards';
import { KAV_ConnectLine } from './KAV_ConnectLine';

export const prefabs: Record<string, Prefab> = {
  Level_KAV_ConectLine: () => onBoard(KAV_ConnectLine, graphBoard(house), {}),
  Level_KAV_ConectLine2: () => onBoard(KAV_ConnectLine, graphBoard(cat), {}),
};
