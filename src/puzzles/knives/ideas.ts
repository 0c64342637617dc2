import { stroke } from '../../kit/strokes';
import type { Ideas } from '../../shell/solution';

export const ideas: Ideas = {
  level_flyknife1: {
    'straight at the pig': stroke([195, -400], [-235, -296]),
    'a short pull': stroke([195, -400], [80, -365]),
  },
  level_flyknife2: {
    'straight at the apple': stroke([190, 30], [-180, -220]),
    'at the man in his box': stroke([190, 30], [-180, -400]),
  },
  level_flyknife3: {
    'straight at the pig': stroke([-200, -400], [215, -406]),
    'the middle of the mirror': stroke([-200, -400], [0, 410]),
    'over the edge of the wall': stroke([-200, -400], [0, 90]),
  },
  level_flyknife4: {
    'straight at him': stroke([-200, -400], [-210, 80]),
    'the middle of the mirror': stroke([-200, -400], [315, -130]),
    'his height on the mirror': stroke([-200, -400], [315, -50]),
  },
  level_flyknife5: {
    'straight at the pig': stroke([-200, -410], [230, 250]),
    'the middle of the first mirror': stroke([-200, -410], [315, -202]),
    'the upper end of the mirror': stroke([-200, -410], [315, -100]),
  },
  level_flyknife6: {
    'straight at him': stroke([-200, -440], [230, 295]),
    'the middle of the mirror': stroke([-130, -430], [-240, 300]),
    'straight up': stroke([-150, -440], [-150, 0]),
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
  level_flyknife14: {
    'straight at the pig': stroke([-200, -440], [100, 243]),
    'the middle of the window': stroke([-200, -440], [40, -180]),
    'the middle of the mirror': stroke([-200, -440], [315, 55]),
  },
  level_flyknife15: {
    'straight at the pig': stroke([-200, -440], [80, 257]),
    'the middle of the chimney': stroke([-200, -440], [80, -110]),
    'its left edge': stroke([-200, -440], [40, -110]),
  },
  level_flyknife16: {
    'straight at the pig': stroke([-200, -440], [-60, 330]),
    'the first mirror': stroke([-200, -440], [200, -431]),
    'the second mirror': stroke([-200, -440], [200, 0]),
    'the third mirror': stroke([-200, -440], [-60, 0]),
  },
  level_flyknife10: {
    'the lowest pig': stroke([-200, -440], [40, -241]),
    'the upper two': stroke([-200, -440], [110, 72]),
    'the middle of the mirror': stroke([-200, -440], [315, -60]),
  },
  level_flyknife7: {
    'the first pig': stroke([0, -440], [-190, -318]),
    'straight up': stroke([0, -440], [0, 0]),
    'the middle of the mirror': stroke([0, -440], [-315, -285]),
  },
  level_flyknife8: {
    'straight at him': stroke([-200, 120], [190, 122]),
    'the middle of the mirror': stroke([-200, 120], [0, -480]),
    'below the curtain': stroke([-200, 120], [0, -240]),
  },
  level_flyknife11: {
    'the middle of the portal': stroke([-200, -440], [-140, 250]),
    'straight at him': stroke([-200, -440], [220, 200]),
    'the edge of the portal': stroke([-200, -440], [-115, 250]),
  },
  level_flyknife12: {
    'the portal': stroke([-200, -440], [250, -400]),
    'straight at the pig': stroke([-200, -440], [20, 15]),
    'the middle of the mirror': stroke([-200, -440], [20, -110]),
  },
  level_flyknife17: {
    'into the red chimney': stroke([0, -440], [-185, -180]),
    'into the blue chimney': stroke([0, -440], [185, -180]),
    'straight at the pig': stroke([0, -440], [-185, 267]),
  },
  level_flyknife18: {
    'the lower red mirror': stroke([0, -440], [320, -431]),
    'the lower blue mirror': stroke([0, -440], [-320, -431]),
    'the upper red mirror': stroke([0, -440], [250, 300]),
  },
  level_flyknife19: {
    'the middle of the mirror': stroke([-220, -440], [-80, 410]),
    'straight at the pig': stroke([-220, -440], [250, 262]),
    'over the edge of the wall': stroke([-220, -440], [-79, 160]),
  },
  level_flyknife20: {
    'the first mirror': stroke([0, -440], [-230, 345]),
    'the second mirror': stroke([0, -440], [-115, 345]),
    'the third mirror': stroke([0, -440], [0, 345]),
    'the fourth mirror': stroke([0, -440], [115, 345]),
    'the fifth mirror': stroke([0, -440], [230, 345]),
  },
  level_flyknife21: {
    'the first pig': stroke([0, -440], [170, -196]),
    'the middle of the mirror': stroke([0, -440], [315, -20]),
    'the other mirror': stroke([0, -440], [-315, -20]),
    'straight up': stroke([0, -440], [0, 410]),
  },
  level_flyknife22: {
    'the middle of the window': stroke([-50, -430], [60, 10]),
    'straight at the pig': stroke([-50, -430], [245, 152]),
    'the middle of the mirror': stroke([-50, -430], [-310, -250]),
  },
  level_flyknife23: {
    'the middle of the mirror': stroke([-220, -440], [-20, 410]),
    'the top of the chimney': stroke([-220, -440], [110, 30]),
    'half way to the chimney': stroke([-220, -440], [-70, 410]),
  },
  level_flyknife24: {
    'the first pig': stroke([-220, -200], [-50, 266]),
    'the left end of the alley': stroke([-220, -200], [-120, 280]),
    'straight up': stroke([-250, -200], [-250, 300]),
  },
  level_flyknife25: {
    'straight at the pig': stroke([10, -440], [0, 230]),
    'the edge of the block': stroke([10, -440], [50, 0]),
  },
  level_flyknife26: {
    'the middle of the block': stroke([-200, -440], [0, 0]),
    'straight at him': stroke([-200, -440], [-157, 250]),
    'along the floor': stroke([-200, -440], [200, -431]),
  },
  level_flyknife27: {
    'straight at the pig': stroke([-40, -440], [247, -425]),
    'straight at the apple': stroke([-40, -440], [-30, 152]),
    'the block overhead': stroke([-40, -440], [-110, -208]),
  },
  level_flyknife28: {
    'the middle of the mirror': stroke([10, -440], [-155, -72]),
    'its lower end': stroke([10, -440], [-150, -180]),
    'straight at the yellow block': stroke([10, -440], [0, 160]),
    'straight up': stroke([10, -440], [0, -270]),
  },
};
