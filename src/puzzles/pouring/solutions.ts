import { lazily } from '../../kit/lazily';
import { playOn, playWin } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { PourLevel } from './PourLevel';
import { pouring, type Waters } from './pour';
import * as riddles from './riddles';
import { filling } from './tap';

/** Does what a turn asks for as soon as all is at rest. */
const turn = (turn: unknown): Solution => [
  {
    watch: (level) => {
      const game = level.getBelow(PourLevel<Waters, unknown>);
      if (!game?.isFree) return undefined;
      const [from, to] = game.wayOf(turn);
      return to ? { draw: [from, to] } : { tap: from };
    },
  },
];

export const solutions: Record<string, Solution> = lazily({
  Level_KAV_PourWater: () => playWin(pouring(riddles.tubes), turn),
  Level_KAV_PourWater2: () => playWin(pouring(riddles.fiveOfTen, 'some'), turn),
  Level_KAV_PourWater3: () => playWin(pouring(riddles.cups), turn),
  Level_KAV_WaterInjection1: () => playWin(filling(riddles.fourLitres, true), turn),
  Level_KAV_WaterInjection2: () => playWin(filling(riddles.fiveLitres, false), turn),
  Level_DU_PourWater5: () => playWin(pouring(riddles.eightOfTen, 'some'), turn),
});

export const wayOn = (level: Node): Solution | undefined => playOn(level, turn);
