import { PLAY_MIDDLE } from '../../kit/room';
import { stroke } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';

const row = (i: number) => PLAY_MIDDLE + (1 - i) * 210;

/** A line from a row on the left to one on the right. */
export const link = (left: number, right: number): Solution =>
  stroke([-230, row(left)], [230, row(right)]);

export const solutions: Record<string, Solution> = {
  Level_PIM_Link1: [link(0, 2), link(1, 0), link(2, 1)].flat(),
};
