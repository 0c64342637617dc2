import { stroke } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';

/** From the thrower to where he aims. */
export const solutions: Record<string, Solution> = {
  level_flyknife1: stroke([-210, -431], [170, -230]),
  level_flyknife2: stroke([-220, -268], [165, -280]),
  level_flyknife3: stroke([-230, -431], [-5, 394]),
  level_flyknife4: stroke([-220, -431], [298, -175]),
  level_flyknife5: stroke([-210, -431], [298, -210]),
  level_flyknife6: stroke([-230, -431], [-215, 290]),
  level_flyknife9: stroke([-230, -431], [-230, 270]),
  level_flyknife13: stroke([-230, -431], [146, 394]),
};
