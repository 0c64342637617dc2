import { arch, stroke } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_JOT_DrawLineMF1: arch({ x: 330, y: 245 }, 130, 230),
  Level_JOT_DrawLineMF2: arch({ x: 375, y: 305 }, 120, 220),
  Level_JOT_DrawLineMF3: stroke([60, 495], [690, 495]),
  Level_JOT_DrawLineMF4: arch({ x: 450, y: 245 }, 120, 250),
  Level_JOT_DrawLineMF5: arch({ x: 330, y: 245 }, 110, 240),
  Level_JOT_DrawLineMF6: stroke([230, 330], [230, 600], [375, 680], [520, 600], [520, 330]),
  Level_JOT_DrawLineMF7: stroke([285, 250], [290, 670], [550, 680]),
  Level_JOT_DrawLineMF8: arch({ x: 370, y: 245 }, 220, 300),
};
