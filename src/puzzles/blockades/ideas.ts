import { arch, shelters, stroke } from '../../kit/strokes';
import type { Ideas } from '../../shell/solution';

export const ideas: Ideas = {
  Level_NE_DrawLine4: {
    'a lid': stroke([250, 445], [620, 445]),
    'a short lid': stroke([285, 445], [565, 445]),
    'a wall before the dog': stroke([230, 440], [230, 640]),
    'a bow over the pit': arch({ x: 425, y: 440 }, 190, 120),
    'a hut in the pit': stroke([320, 230], [320, 390], [530, 390], [530, 230]),
    'a ring around the dog': stroke([190, 440], [200, 640], [20, 640], [15, 440]),
  },
  Level_NE_DrawLine5: {
    ...shelters({ x: 140, y: 400 }, 150),
    'a plug': stroke([510, 440], [510, 700]),
    'a plug on the other side': stroke([410, 440], [410, 700]),
    'a lid on the muzzle': stroke([545, 470], [545, 640]),
  },
};
