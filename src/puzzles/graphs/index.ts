import { fromEach, graphBoard, onBoard } from '../../kit/board';
import type { Prefab } from '../../stage';
import { graphs } from './boards';
import { KAV_ConnectLine } from './KAV_ConnectLine';

export const prefabs = fromEach(
  graphs,
  (graph): Prefab =>
    () =>
      onBoard(KAV_ConnectLine, graphBoard(graph), {}),
);
