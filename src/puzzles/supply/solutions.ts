import { playOn, playWin, type Touches, TurnLevel } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { type Walk, type Deed as WalkersDeed, walking } from './road';
import { type Swim, type Deed as SwimmersDeed, swimming } from './swim';

export const swim: Touches<Swim, SwimmersDeed> = (deed) => {
  const button = { forward: 'Right', back: 'left', get: 'btn_Get', put: 'btn_Put' }[deed];
  return [{ press: button }, { wait: deed === 'get' || deed === 'put' ? 0.4 : 1.7 }];
};

export const walk: Touches<Walk, WalkersDeed> = (deed, { at }) => {
  const buttons = {
    forward: 'btnForward',
    back: 'btnRetreat',
    lay: 'player',
    finish: 'btnComplete',
  };
  return [{ press: deed === 'take' ? `pile${at}` : buttons[deed] }, { wait: 0.4 }];
};

export const solutions: Record<string, Solution> = {
  Level_KAV_SheepThrough: playWin(swimming, swim),
  Level_DU_DaiBaoShi: playWin(walking, walk),
};

export const wayOn = (level: Node) =>
  level.getBelow(TurnLevel)?.rules === swimming ? playOn(level, swim) : playOn(level, walk);
