import type { Solution } from '../../shell/solution';
import type { Point } from '../../stage';
import { END, laneX } from './JOT_ConenectLine';

const trade = (from: number, to: number): Solution[number] => {
  const end = (lane: number): Point => ({ x: laneX(lane), y: END });
  return { draw: [end(from), end(to)], in: 'MoveLayer' };
};

/** Whoever traded places needs a moment to get there. */
const rest = { wait: 0.4 };

export const solutions: Record<string, Solution> = {
  Level_JOT_ConttLine1: [trade(0, 2), rest, trade(1, 2), rest, { press: 'okbtn' }],
  Level_JOT_ConttLine2: [{ press: 'okbtn' }, { wait: 1 }, trade(0, 1), rest, trade(1, 2)],
};
