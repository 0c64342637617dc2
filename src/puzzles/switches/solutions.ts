import { playOn, playWin, type Touches, TurnLevel } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { lamps } from './Level_DU_KaiDeng';
import { road } from './level_2';
import type { Board } from './toggling';

const switching: Touches<Board, number> = (lamp) => [{ press: `switch ${lamp}` }];
export const mending: Touches<Board, number> = (cell) => [{ press: `blockBtn${cell + 1}` }];

export const solutions: Record<string, Solution> = {
  Level_DU_KaiDeng: playWin(lamps, switching),
  level_2: playWin(road, mending),
};

export const wayOn = (level: Node) =>
  playOn(level, level.getBelow(TurnLevel)?.rules === road ? mending : switching);
