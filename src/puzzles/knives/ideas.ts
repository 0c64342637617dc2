import { stroke } from '../../kit/strokes';
import type { Ideas } from '../../shell/solution';

export const ideas: Ideas = {
  level_flyknife1: {
    'straight at the pig': stroke([-200, -440], [200, -215]),
    'a short pull': stroke([-200, -440], [-60, -350]),
  },
  level_flyknife2: {
    'straight at the apple': stroke([-200, -280], [200, -285]),
    'at the man in his box': stroke([-200, -280], [200, -430]),
  },
  level_flyknife3: {
    'straight at the pig': stroke([-200, -440], [230, -431]),
    'the middle of the mirror': stroke([-200, -440], [0, 410]),
    'over the edge of the wall': stroke([-200, -440], [0, 90]),
  },
  level_flyknife4: {
    'straight at him': stroke([-200, -440], [-220, 15]),
    'the middle of the mirror': stroke([-200, -440], [315, -205]),
    'his height on the mirror': stroke([-200, -440], [315, -90]),
  },
  level_flyknife5: {
    'straight at the pig': stroke([-200, -440], [240, 250]),
    'the middle of the first mirror': stroke([-200, -440], [315, -220]),
    'the upper end of the mirror': stroke([-200, -440], [315, -120]),
  },
  level_flyknife6: {
    'straight at him': stroke([-200, -440], [230, 295]),
    'the middle of the mirror': stroke([-200, -440], [-230, 310]),
    'straight up': stroke([-230, -440], [-230, 0]),
  },
  level_flyknife9: {
    'straight at him': stroke([-200, -440], [230, -431]),
    'the middle of the mirror': stroke([-200, -440], [-230, 310]),
    'the other mirror': stroke([-200, -440], [230, 310]),
  },
  level_flyknife13: {
    'straight at the pig': stroke([-200, -440], [60, -431]),
    'the middle of the upper mirror': stroke([-200, -440], [160, 410]),
    'the mirror at the side': stroke([-200, -440], [315, 90]),
  },
};
