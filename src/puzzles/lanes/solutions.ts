import type { Solution } from '../../shell/solution';
import { endOf } from './JOT_ConenectLine';

const trade = (...lanes: [from: number, to: number]): Solution[number] => ({
  draw: lanes.map(endOf),
  in: 'MoveLayer',
});

/** Whoever traded places needs a moment to get there. */
const rest = { wait: 0.4 };

export const solutions: Record<string, Solution> = {
  Level_JOT_ConttLine1: [trade(0, 2), rest, trade(1, 2), rest, { press: 'okbtn' }],
  Level_JOT_ConttLine2: [{ press: 'okbtn' }, { wait: 1 }, trade(0, 1), rest, trade(1, 2)],
};
