import { stroke } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';

/** From the thrower to where he aims. */
export const solutions: Record<string, Solution> = {
  level_flyknife1: stroke([195, -394], [-130, -320]),
  level_flyknife2: stroke([205, 33], [-130, -185]),
  level_flyknife3: stroke([-215, -406], [-3, 386]),
  level_flyknife4: stroke([-210, -406], [289, -130]),
  level_flyknife5: stroke([-210, -415], [297, -202]),
  level_flyknife6: stroke([-230, -419], [78, 385]),
  level_flyknife9: stroke([-150, -419], [-150, 385]),
  level_flyknife13: stroke([-250, 224], [290, -245]),
  level_flyknife14: stroke([-230, -431], [60, -145]),
  level_flyknife15: stroke([-220, -431], [110, -77]),
  level_flyknife16: stroke([-230, -431], [100, -431]),
  level_flyknife10: stroke([-230, -431], [290, -67]),
  level_flyknife7: stroke([0, -431], [-290, -290]),
  level_flyknife8: stroke([-230, 122], [11, -460]),
  level_flyknife11: stroke([-230, -431], [-160, 8]),
  level_flyknife12: stroke([-230, -431], [14, -114]),
  level_flyknife17: stroke([0, -431], [294, -261]),
  level_flyknife18: stroke([-230, -431], [290, 200]),
  level_flyknife19: stroke([-250, -431], [-77, 385]),
  level_flyknife20: stroke([0, -431], [114, 331]),
  level_flyknife21: stroke([0, -431], [290, -24]),
  level_flyknife22: stroke([-240, 122], [-68, -460]),
  level_flyknife23: stroke([-250, -431], [-1, 385]),
  level_flyknife24: stroke([-250, -193], [-119, 341]),
  level_flyknife25: stroke([0, -414], [0, 0]),
  level_flyknife26: stroke([-270, -431], [-1, -9]),
  level_flyknife27: stroke([-50, -431], [330, -424]),
  level_flyknife28: stroke([0, -431], [-142, -156]),
};
