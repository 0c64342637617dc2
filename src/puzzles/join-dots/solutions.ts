import { fromEach } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { solutionOf } from './board';
import { boards, circuit, round } from './boards';

export const solutions: Record<string, Solution> = {
  ...fromEach({ ...round, ...boards }, solutionOf),
  Level_KAV_CircuitConnection: [...solutionOf(circuit), { press: 'switch' }],
};
