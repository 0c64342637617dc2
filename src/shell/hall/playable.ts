import { gameConfig } from '../../framework/gameConfig';
import { allModes, GAME_MODE } from '../../framework/modes';
import { MainRoot } from '../MainRoot';

const hasLevels = (mode: GAME_MODE): boolean =>
  MainRoot.LevelSystem.GetLevelNumbers(mode).length > 0;

export const isPlayable = (mode: GAME_MODE): boolean =>
  hasLevels(mode) || MainRoot.LevelSystem.IsWholeGame(mode);

/** The modes of the mode menu, as the remote configuration names them. */
export const menuModes = (): GAME_MODE[] => gameConfig.MENU_SHOW_MODE.filter(hasLevels);

/** What the hall's big button starts: the main mode, or the first one when that has no levels. */
export const mainMode = (): GAME_MODE => allModes.find(hasLevels) ?? GAME_MODE.NORMAL;
