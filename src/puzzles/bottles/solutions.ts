import { fromEach } from '../../kit/fromEach';
import { LevelBase } from '../../shell/levels';
import { type Solution, startAgain } from '../../shell/solution';
import type { Node } from '../../stage';
import { bottles, jar } from './bottles';
import { FillLevel } from './FillLevel';

export const drops = (order: string): Solution =>
  [...order].flatMap((thing) => [{ press: `btn${thing}` }, { wait: 0.6 }]);

export const steps = (...buttons: string[]): Solution =>
  buttons.flatMap((press) => [{ press }, { wait: 3.5 }]);

export const solutions: Record<string, Solution> = {
  ...fromEach(bottles, ({ order }) => drops(order)),
  level_fullBottle8: steps(...jar.order),
};

/** What has fallen can't be taken out again. */
export function wayOn(level: Node): Solution | undefined {
  const chosen = level.getBelow<FillLevel>(FillLevel)?.chosen;
  if (!chosen) return undefined;
  const bottle = bottles[level.getBelow(LevelBase)?.levelInfo.name ?? ''];
  const order = bottle ? [...bottle.order] : jar.order;
  if (chosen.some((what, i) => what !== order[i])) return startAgain;
  const left = order.slice(chosen.length);
  return bottle ? drops(left.join('')) : steps(...left);
}
