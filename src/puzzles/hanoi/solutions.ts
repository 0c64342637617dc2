import type { Solution } from '../../shell/solution';
import { DISC_HEIGHT, PEG_DISTANCE } from './Hannota';
import { hanno } from './moves';

/** Each disc goes straight from its place to the next. */
function drags(discs: number): Solution {
  const heights = { A: discs, B: 0, C: 0 };
  const pegs = Object.keys(heights);
  return hanno(discs).map(({ from, to }) => {
    const start = { x: 0, y: --heights[from] * DISC_HEIGHT };
    const x = (pegs.indexOf(to) - pegs.indexOf(from)) * PEG_DISTANCE;
    return { draw: [start, { x, y: heights[to]++ * DISC_HEIGHT }], in: from };
  });
}

export const solutions: Record<string, Solution> = { level_hannota: drags(3) };
