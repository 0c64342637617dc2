import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { bottles, jar } from './bottles';

export const drops = (order: string): Solution =>
  [...order].flatMap((thing) => [{ press: `btn${thing}` }, { wait: 0.6 }]);

export const steps = (...buttons: string[]): Solution =>
  buttons.flatMap((press) => [{ press }, { wait: 3.5 }]);

export const solutions: Record<string, Solution> = {
  ...fromEach(bottles, ({ order }) => drops(order)),
  level_fullBottle8: steps(...jar.order),
};
