/*
 * Makes an every-line level from each graph, and one on the window whose empty settings leave the
 * defaults in force: five straight lines, no hidden points.
 */
import { graphBoard, onBoard } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import type { Prefab } from '../../stage';
import { graphs, window } from './boards';
import { JOT_ConnectLine } from './JOT_ConnectLine';
import { KAV_ConnectLine } from './KAV_ConnectLine';

export const prefabs: Record<string, Prefab> = {
  ...fromEach(graphs, (graph) => () => onBoard(KAV_ConnectLine, graphBoard(graph), {})),
  Level_JOT_FewLines: () => onBoard(JOT_ConnectLine, graphBoard(window), {}),
};
