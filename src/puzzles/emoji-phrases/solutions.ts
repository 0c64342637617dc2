import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { level72 } from './level72';

const tap = (...emojis: number[]): Solution => emojis.map((emoji) => ({ press: `emoji${emoji}` }));

export const solutions: Record<string, Solution> = {
  Level_72: tap(2, 4, 0),
  Level_73: tap(1, 5),
  Level_74: tap(3, 0, 5),
};

/** Pictures that lie in a wrong gap are taken back first. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(level72);
  if (!game) return undefined;
  const { clickArr, given } = game;
  const wrong = clickArr.findIndex((emoji, i) => emoji !== given.answer[i]);
  const right = wrong < 0 ? clickArr.length : wrong;
  return [
    ...clickArr.slice(right).map(() => ({ press: 'chehui' })),
    ...tap(...given.answer.slice(right)),
  ];
}
