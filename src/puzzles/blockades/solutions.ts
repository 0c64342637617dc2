import { stroke } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_NE_DrawLine4: stroke([220, 450], [640, 450]),
  Level_NE_DrawLine5: stroke([505, 450], [505, 760]),
};
