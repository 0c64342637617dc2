import type { Ideas } from '../../shell/solution';
import { cut } from './solutions';

export const ideas: Ideas = {
  level_cutAni_4: {
    'slants both cuts': [cut(-260, 80, 260, 190), cut(-260, -80, 260, -190)],
    'one cut down the middle': [cut(0, 400, 0, -400), cut(-260, 135, 260, 135)],
  },
  level_cutAni_5: {
    'a steep cut through all fingers': [cut(330, -170, -330, 240)],
    'a cut through the palm': [cut(-330, -120, 330, -320)],
    'one finger only': [cut(-330, 120, -110, 120)],
  },
  level_cutAni_6: {
    'a large X': [cut(-330, 330, 330, -330), cut(330, 330, -330, -330)],
    'across first': [cut(-330, 0, 330, 0), cut(0, 360, 0, -400)],
  },
  level_cutAni_7: {
    'side by side': [cut(-330, 130, 330, 130), cut(-330, -120, 330, -120)],
    'the upper one first, then aslant': [cut(-330, 130, 330, 130), cut(-330, -250, 330, -70)],
    'a cross from below': [cut(-330, -330, 330, 330), cut(330, -330, -330, 330)],
  },
  level_cutAni_8: {
    'across the bends': [cut(-330, 0, 330, 0), cut(0, 400, 0, -400)],
    'slanted a little': [cut(-129, 400, -101, -400), cut(101, 400, 129, -400)],
  },
  level_cutAni_9: {
    'columns first': [
      cut(-160, 400, -25, -400),
      cut(25, 400, 160, -400),
      cut(-330, 54, 330, 186),
      cut(-330, -181, 330, -49),
    ],
    'upright cuts': [
      cut(-330, 120, 330, 120),
      cut(-330, -120, 330, -120),
      cut(-92, 400, -92, -400),
      cut(92, 400, 92, -400),
    ],
  },
  level_cutAni_10: {
    'a larger triangle': [
      cut(-330, 95, 330, 95),
      cut(152, -400, -307, 385),
      cut(307, 385, -152, -400),
    ],
    'through one point': [
      cut(-330, 85, 330, 85),
      cut(-186, 400, 186, -400),
      cut(186, 400, -186, -400),
    ],
  },
  level_cutAni_1: {
    'an X from below': [cut(-245, -400, 95, 400), cut(245, -400, -95, 400)],
    'level cuts': [cut(-330, 100, 330, 100), cut(-330, 270, 330, 270)],
    'an X over both islands': [cut(-307, 400, 307, -400), cut(307, 400, -307, -400)],
  },
  level_cutAni_2: {
    'all but the thumb': [cut(-230, 130, 330, 130), cut(60, 200, 60, -400)],
    'the palm first': [cut(60, -400, 60, 200), cut(330, 140, -330, -70)],
  },
  level_cutAni_3: {
    'two upright cuts and a level one': [
      cut(-155, 400, -155, -400),
      cut(42, 400, 108, -400),
      cut(-330, 180, 330, 180),
    ],
  },
};
