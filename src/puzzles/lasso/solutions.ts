import { stroke } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_JOT_DLSSZNew_1: stroke(
    [375, 270],
    [150, 500],
    [90, 700],
    [250, 900],
    [420, 960],
    [600, 900],
    [680, 680],
    [640, 480],
    [420, 270],
  ),
};
