import { stroke } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_JOT_DrawLine1: stroke([150, 520], [200, 440], [620, 370]),
  Level_JOT_DrawLine6: stroke([140, 400], [350, 400]),
};
