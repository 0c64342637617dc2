import { arch } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_JOT_DrawLineMF1: arch({ x: 330, y: 245 }, 130, 230),
};
