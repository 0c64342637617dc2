import type { Move, Solution } from '../../shell/solution';

const toTheValve: Move = { draw: [-150, 250].map((x) => ({ x, y: 300 })) };
/** Half a turn. */
const turn: Move = { draw: [180, -200].map((y) => ({ x: -512, y })), in: 'WaterPipe2' };

export const solutions: Record<string, Solution> = {
  Level_KAV_1: [toTheValve, { wait: 0.6 }, turn, turn],
};
