import { stroke } from '../../kit/strokes';
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';

/** The throw takes more than a second to get there: when it begins, the barrel stands so. */
const OPENING = -40;

/** The barrel turns once a second. */
function barrelOpens(level: Node): Move {
  const { angle } = level.find('wheel') ?? { angle: 0 };
  return { wait: ((angle - OPENING + 360) % 360) / 360 };
}

/** From the thrower to where he aims. */
export const solutions: Record<string, Solution> = {
  level_flyknife1: stroke([195, -394], [-130, -320]),
  level_flyknife2: stroke([240, 33], [-135, -137]),
  level_flyknife3: stroke([-215, -406], [-3, 386]),
  level_flyknife4: stroke([-210, -406], [281, -114]),
  level_flyknife5: stroke([-210, -415], [297, -202]),
  level_flyknife6: stroke([-230, -419], [87, 385]),
  level_flyknife9: stroke([-150, -419], [-150, 385]),
  level_flyknife13: stroke([-250, 174], [-33, 460]),
  level_flyknife14: stroke([-230, -431], [60, -145]),
  level_flyknife15: stroke([-230, -419], [144, -2]),
  level_flyknife16: stroke([-230, -431], [100, -431]),
  level_flyknife10: stroke([-230, -431], [290, -67]),
  level_flyknife7: stroke([0, -431], [-290, -290]),
  level_flyknife8: [
    { watch: barrelOpens },
    {
      draw: [
        { x: -230, y: 122 },
        { x: 11, y: -460 },
      ],
      seconds: 0.1,
    },
  ],
  level_flyknife11: stroke([-230, -431], [-120, 331]),
  'level_flyknife--': stroke([0, -431], [215, -40]),
  level_flyknife12: stroke([-230, -431], [-29, -115]),
  level_flyknife17: stroke([0, -431], [294, -261]),
  level_flyknife18: stroke([-230, -431], [290, 200]),
  level_flyknife19: stroke([-250, -431], [-77, 385]),
  level_flyknife20: stroke([0, -431], [114, 331]),
  level_flyknife21: stroke([0, -431], [290, -24]),
  level_flyknife22: stroke([-240, 122], [124, -460]),
  level_flyknife23: stroke([-250, -431], [-1, 385]),
  level_flyknife24: stroke([-250, -193], [-119, 341]),
  level_flyknife25: stroke([0, -414], [0, 0]),
  level_flyknife26: stroke([-270, -431], [-1, -9]),
  level_flyknife27: stroke([-200, -431], [290, -295]),
  level_flyknife28: stroke([0, -431], [-142, -156]),
};
