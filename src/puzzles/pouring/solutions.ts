import { lazily } from '../../kit/lazily';
import { playOn, playWin } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import { type Node, plus, turned } from '../../stage';
import { PourLevel } from './PourLevel';
import { fuelling } from './petrol';
import { pouring, type Waters } from './pour';
import * as riddles from './riddles';
import { filling } from './tap';
import { weighing } from './weights';

/** Does what a turn asks for as soon as all is at rest. */
export const turn = (turn: unknown): Solution => [
  {
    watch: (level) => {
      const game = level.getBelow(PourLevel<Waters, unknown>);
      if (!game?.isFree || !game.isResting) return undefined;
      const [from, to] = game.wayOf(turn);
      return to ? { draw: [from, to] } : { tap: from };
    },
  },
];

/** Two fingers on both sides of the cup turn it by so many degrees. */
export const tilt = (...angles: number[]): Solution => [
  {
    watch: (level) => {
      const { x, y } = level.find('around') ?? level;
      const way = (side: number) =>
        angles.map((angle) => plus({ x, y }, turned({ x: side * 150, y: 0 }, angle)));
      return { fingers: [way(-1), way(1)], seconds: 1 };
    },
  },
];

export const solutions: Record<string, Solution> = lazily({
  Level_KAV_PourWater: () => playWin(pouring(riddles.tubes), turn),
  Level_KAV_PourWater2: () => playWin(pouring(riddles.fiveOfTen, 'some'), turn),
  Level_KAV_PourWater3: () => playWin(pouring(riddles.cups), turn),
  Level_KAV_PourWater4: () => tilt(0, 15, 30, 45),
  Level_KAV_WaterInjection1: () => playWin(filling(riddles.fourLitres, true), turn),
  Level_KAV_WaterInjection2: () => playWin(filling(riddles.fiveLitres, false), turn),
  Level_REM_PourWater5: () => playWin(weighing, turn),
  level_5: () => playWin(fuelling, turn),
  Level_DU_PourWater5: () => playWin(pouring(riddles.eightOfTen, 'some'), turn),
});

export const wayOn = (level: Node) => playOn(level, turn);
