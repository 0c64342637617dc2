import { GAME_MODE } from '../../framework/modes';
import { MainRoot } from '../MainRoot';
import { kinds } from '../pages/modeLooks';

export const isPlayable = (mode: GAME_MODE): boolean =>
  MainRoot.LevelSystem.GetLevelNumbers(mode).length > 0;

/** What the hall's big button starts: the main mode, or the first one when that has no levels. */
export const mainMode = (): GAME_MODE =>
  [GAME_MODE.NORMAL, ...kinds.flatMap(({ modes }) => modes)].find(isPlayable) ?? GAME_MODE.NORMAL;
