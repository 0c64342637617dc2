import { lazily } from '../../kit/lazily';
import { playOn, playWin } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Level_DU_JianJiDan } from './Level_DU_JianJiDan';
import { type Deed, frying } from './pan';

/** Does it as soon as nothing moves any more. */
export const cook = (deed: Deed): Solution => [
  {
    watch: (level) => {
      const kitchen = level.getBelow(Level_DU_JianJiDan);
      if (!kitchen?.isResting) return undefined;
      const way = kitchen.wayOf(deed);
      return typeof way === 'string' ? { press: way } : { draw: way };
    },
  },
];

export const solutions: Record<string, Solution> = lazily({
  Level_DU_JianJiDan: () => playWin(frying, cook),
});

export const wayOn = (level: Node) => playOn(level, cook);
