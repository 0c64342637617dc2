import { lazily } from '../../kit/lazily';
import { playOn, playWin } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { ShareLevel } from './ShareLevel';
import { cabbages, type Deed, meat } from './share';

/** Does it as soon as nothing moves any more. */
export const share = (deed: Deed): Solution => [
  {
    watch: (level) => {
      const table = level.getBelow(ShareLevel);
      if (!table?.isResting) return undefined;
      const way = table.wayOf(deed);
      return typeof way === 'string' ? { press: way } : { draw: way, in: 'field' };
    },
  },
];

export const solutions: Record<string, Solution> = lazily({
  Level_DU_SanCaiSiYang: () => playWin(cabbages, share),
  Level_KAV_CutMeat: () => playWin(meat, share),
});

export const wayOn = (level: Node) => playOn(level, share);
