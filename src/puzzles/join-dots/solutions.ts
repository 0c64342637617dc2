import { fromEach } from '../../kit/board';
import { solutionOf } from './board';
import { boards, round } from './boards';

export const solutions = fromEach({ ...round, ...boards }, solutionOf);
