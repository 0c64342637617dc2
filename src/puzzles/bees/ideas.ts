import { shelters, stroke } from '../../kit/strokes';
import type { Ideas } from '../../shell/solution';

export const ideas: Ideas = {
  Level_JOT_DrawLineMF1: shelters({ x: 330, y: 240 }),
  Level_JOT_DrawLineMF2: shelters({ x: 375, y: 300 }),
  Level_JOT_DrawLineMF3: {
    'short lid': stroke([110, 495], [640, 495]),
    'lid in the trench': stroke([155, 450], [600, 450]),
    'high lid': stroke([80, 600], [670, 600]),
    'bow over the trench': stroke([80, 490], [375, 590], [670, 490]),
    'dome in the trench': stroke([245, 210], [270, 430], [480, 430], [505, 210]),
  },
  Level_JOT_DrawLineMF4: shelters({ x: 450, y: 240 }, 200),
  Level_JOT_DrawLineMF5: shelters({ x: 330, y: 240 }, 200),
  Level_JOT_DrawLineMF6: shelters({ x: 375, y: 430 }),
  Level_JOT_DrawLineMF7: {
    'door in the mouth': stroke([380, 250], [380, 490]),
    'long door': stroke([320, 250], [320, 570]),
    'slanting door': stroke([200, 250], [335, 680]),
    'around the chick': stroke([430, 250], [440, 450], [630, 450], [645, 250]),
    'curl on the roof': stroke([280, 250], [290, 670], [550, 680]),
  },
  Level_JOT_DrawLineMF8: shelters({ x: 420, y: 240 }, 200),
};
