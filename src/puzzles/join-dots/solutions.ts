import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { solutionOf } from './board';
import { boards, circuit, round } from './boards';
import { KAV_HuaXianLianDian } from './KAV_HuaXianLianDian';

export const solutions: Record<string, Solution> = {
  ...fromEach({ ...round, ...boards }, solutionOf),
  Level_KAV_CircuitConnection: [...solutionOf(circuit), { press: 'switch' }],
};

export const wayOn = (level: Node): Solution | undefined =>
  level.getBelow(KAV_HuaXianLianDian)?.wayOn;
