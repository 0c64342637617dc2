import { stroke } from '../../kit/strokes';
import type { Ideas } from '../../shell/solution';
import { solutions } from './solutions';

export const ideas: Ideas = {
  level_flyknife1: {
    'straight at the pig': stroke([195, -400], [-235, -296]),
    'a short pull': stroke([195, -400], [80, -365]),
  },
  level_flyknife2: {
    'straight at the apple': stroke([210, 30], [-180, -157]),
    'at the man in his box': stroke([210, 30], [-180, -400]),
  },
  level_flyknife3: {
    'straight at the pig': stroke([-200, -400], [215, -406]),
    'the middle of the mirror': stroke([-200, -400], [0, 410]),
    'over the edge of the wall': stroke([-200, -400], [0, 90]),
  },
  level_flyknife4: {
    'straight at him': stroke([-200, -400], [-210, 80]),
    'the middle of the mirror': stroke([-200, -400], [315, -150]),
    'his height on the mirror': stroke([-200, -400], [315, -50]),
    'along the mirror until the dots lead to the apple': stroke(
      [-200, -400],
      [315, -150],
      [315, -96],
    ),
  },
  level_flyknife5: {
    'straight at the pig': stroke([-200, -410], [230, 250]),
    'the middle of the first mirror': stroke([-200, -410], [315, -202]),
    'the upper end of the mirror': stroke([-200, -410], [315, -100]),
  },
  level_flyknife6: {
    'the middle of the mirror': stroke([-200, -420], [0, 406]),
    'straight at him': stroke([-200, -420], [213, -22]),
    'above his basket': stroke([-200, -420], [213, 406]),
    'along the mirror until the dots lead into the basket': stroke(
      [-200, -420],
      [0, 406],
      [92, 406],
    ),
  },
  level_flyknife9: {
    'the middle of the mirror': stroke([-140, -420], [-216, 312]),
    'straight up': stroke([-150, -400], [-150, 200]),
    'straight at him': stroke([-140, -420], [150, -425]),
    'the other mirror': stroke([-140, -420], [216, 312]),
  },
  level_flyknife13: {
    'the middle of the mirror': stroke([-220, 160], [320, -5]),
    'its lower end': stroke([-220, 160], [320, -170]),
    'straight at the pig': stroke([-240, 150], [70, -425]),
    'the ceiling': stroke([-220, 160], [0, 406]),
    'along the ceiling until the dots lead to the other mirror': stroke(
      [-220, 160],
      [0, 460],
      [-36, 460],
    ),
  },
  level_flyknife14: {
    'straight at the pig': stroke([-200, -440], [100, 243]),
    'the middle of the window': stroke([-200, -440], [40, -180]),
    'the middle of the mirror': stroke([-200, -440], [315, 55]),
  },
  level_flyknife15: {
    'straight at the pig': stroke([-200, -440], [80, 257]),
    'the middle of the chimney': stroke([-200, -440], [80, -80]),
    'its left edge': stroke([-200, -440], [40, -80]),
  },
  level_flyknife16: {
    'along the floor': stroke([-200, -431], [100, -431]),
    'the middle of the first mirror': stroke([-200, -430], [210, -401]),
    'straight at the pig': stroke([-200, -430], [-60, 330]),
    'the second mirror': stroke([-200, -430], [200, 0]),
    'the third mirror': stroke([-200, -430], [-60, 0]),
  },
  level_flyknife10: {
    'between two pigs': stroke([-200, -410], [315, -60]),
    'the middle of the mirror': stroke([-200, -410], [315, 23]),
    'the lowest pig': stroke([-200, -410], [10, -208]),
    'the upper two': stroke([-200, -410], [110, 72]),
  },
  level_flyknife7: {
    'the middle of the mirror': stroke([0, -431], [-315, -215]),
    'the first pig': stroke([0, -431], [-190, -318]),
    'the second pig': stroke([0, -431], [0, -138]),
    'along the mirror until the dots lead to him': stroke([0, -431], [-315, -215], [-315, -280]),
  },
  level_flyknife8: {
    'the middle of the mirror': stroke([-220, 100], [141, -480]),
    'straight at him': stroke([-200, 120], [190, 60]),
    'below the curtain': stroke([-200, 100], [0, -240]),
    'along the mirror until the dots lead to him': stroke([-220, 100], [141, -480], [20, -480]),
    'the same when the apple comes by on the right': [
      solutions.level_flyknife8[0],
      {
        draw: [
          { x: -220, y: 100 },
          { x: 20, y: -480 },
        ],
        seconds: 0.15,
      },
    ],
  },
  level_flyknife11: {
    'the middle of the portal': stroke([-200, -440], [-140, 250]),
    'straight at him': stroke([-200, -440], [220, 200]),
    'the edge of the portal': stroke([-200, -440], [-115, 250]),
  },
  level_flyknife12: {
    'the middle of the mirror': stroke([-200, -410], [-90, -110]),
    'the portal': stroke([-200, -430], [170, -400]),
    'straight at the pig': stroke([-200, -410], [-18, 15]),
    'along the mirror until the dots lead to him': stroke([-200, -410], [-90, -110], [-25, -110]),
  },
  level_flyknife17: {
    'the middle of a wall': stroke([10, -420], [315, 62]),
    'straight at the pig': stroke([0, -400], [0, 280]),
    'the upper end of a wall': stroke([10, -420], [315, 380]),
    'below the middle, until the dots lead over the plank': stroke(
      [10, -420],
      [315, 42],
      [315, -244],
    ),
  },
  level_flyknife18: {
    'the middle of the wall': stroke([-200, -400], [315, 142]),
    'the middle of the ceiling': stroke([-200, -400], [164, 410]),
    'right into the corner': stroke([-200, -400], [310, 406]),
    'straight at the pig': stroke([-230, -400], [-230, -58]),
    'along the mirror until the dots lead to him': stroke([-200, -400], [315, 142], [315, 228]),
  },
  level_flyknife19: {
    'the middle of the mirror': stroke([-240, -400], [-25, 410]),
    'straight at the pig': stroke([-220, -400], [235, 290]),
    'over the edge of the wall': stroke([-220, -400], [-79, 160]),
    'along the mirror until the dots lead to him': stroke([-240, -400], [-25, 410], [-72, 410]),
  },
  level_flyknife20: {
    'the first mirror': stroke([0, -440], [-230, 345]),
    'the second mirror': stroke([0, -440], [-115, 345]),
    'the third mirror': stroke([0, -440], [0, 345]),
    'the fourth mirror': stroke([0, -440], [115, 345]),
    'the fifth mirror': stroke([0, -440], [230, 345]),
  },
  level_flyknife21: {
    'between two pigs': stroke([10, -420], [315, -15]),
    'the middle of the mirror': stroke([10, -420], [315, -112]),
    'the first pig': stroke([10, -420], [194, -216]),
    'straight up': stroke([0, -420], [0, 410]),
  },
  level_flyknife22: {
    'the middle of the lower mirror': stroke([-230, 100], [180, -480]),
    'straight at the pig': stroke([-200, 130], [60, 244]),
    'into the corner': stroke([-230, 100], [310, -480]),
    'along the mirror until the dots lead to the bell': stroke(
      [-230, 100],
      [180, -480],
      [136, -480],
    ),
  },
  level_flyknife23: {
    'the middle of the mirror': stroke([-230, -400], [114, 410]),
    'the top of the chimney': stroke([-230, -400], [110, 30]),
    'straight above the chimney': stroke([-230, -400], [110, 410]),
    'along the mirror until the dots lead to him': stroke([-230, -400], [114, 410], [6, 410]),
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
    'the middle of the block': stroke([-250, -400], [-55, -15]),
    'straight at him': stroke([-260, -400], [-157, 250]),
    'along the floor': stroke([-230, -431], [200, -431]),
    'along the block until the dots lead to the wall': stroke([-250, -400], [-55, -15], [-8, -15]),
  },
  level_flyknife27: {
    'straight at the pig': stroke([-190, -440], [255, 210]),
    'at the nearest block': stroke([-190, -440], [30, -440]),
    'a little higher': stroke([-190, -440], [200, -340]),
    'over his own head': stroke([-190, -440], [300, -290]),
  },
  level_flyknife28: {
    'the middle of the mirror': stroke([-10, -420], [-155, -270]),
    'straight at the yellow block': stroke([0, -420], [0, 160]),
    'straight at him': stroke([-10, -420], [-250, 143]),
    'straight at the apple': stroke([10, -420], [255, 150]),
    'along the mirror until the dots lead to the yellow block': stroke(
      [-10, -420],
      [-155, -270],
      [-155, -125],
    ),
  },
};
