import { arch, ring, stroke } from '../../kit/strokes';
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
  Level_JOT_DrawLineMF9: stroke([205, 445], [215, 620], [330, 660], [450, 620], [465, 355]),
  Level_JOT_DrawLineMF10: stroke([35, 530], [715, 530]),
  Level_JOT_DrawLineMF11: stroke([245, 405], [250, 620], [500, 620], [505, 405]),
  Level_JOT_gazi: stroke([420, 250], [420, 500], [690, 500]),
  Level_JOT_gazi2: stroke([130, 445], [680, 445]),
  Level_JOT_gazi3: stroke([440, 250], [455, 590], [660, 590]),
  Level_JOT_DrawLineMF12: arch({ x: 520, y: 275 }, 130, 240),
  Level_JOT_DrawLineMF13: arch({ x: 200, y: 245 }, 120, 190),
  Level_JOT_DrawLineMF14: arch({ x: 210, y: 245 }, 110, 240),
  Level_JOT_DrawLineMF15: arch({ x: 360, y: 245 }, 290, 330),
  Level_JOT_DrawLineMF16: arch({ x: 375, y: 245 }, 110, 240),
  Level_JOT_DrawLineMF17: stroke([28, 495], [500, 495]),
  Level_JOT_DrawLineMF18: stroke([110, 580], [120, 690], [395, 690], [400, 330]),
  Level_JOT_DrawLineMF19: ring({ x: 375, y: 580 }, 130),
  Level_JOT_DrawLineMF20: arch({ x: 375, y: 245 }, 280, 300),
  Level_JOT_DrawLineMF21: stroke([440, 250], [440, 670], [560, 670]),
};
