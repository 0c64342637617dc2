import { tours } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { river } from '.';

const [way] = [0, 3].flatMap((start) => [...tours(river, start)]);

export const solutions: Record<string, Solution> = {
  level_connect: way.flatMap((point) => [{ press: `point${point}` }, { wait: 0.3 }]),
};
