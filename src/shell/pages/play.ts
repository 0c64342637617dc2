import { uiModule } from '../../framework/boxes';
import { gameConfig, modePower } from '../../framework/gameConfig';
import type { GAME_MODE } from '../../framework/modes';
import { REWARD_TYPE, userService } from '../../framework/userService';
import { MainRoot } from '../MainRoot';

/** Whether the player can pay for a level of the mode; else offers power. */
export function hasPower(mode: GAME_MODE): boolean {
  if (userService.getPower() >= modePower(mode)) return true;
  uiModule.showUserPropGet(REWARD_TYPE.POWER, gameConfig.ADD_ONCE_POWER);
  return false;
}

/** Starts a level of the mode, the current one when none is named, and charges it once it stands. */
export async function playLevel(mode: GAME_MODE, level?: number): Promise<boolean> {
  const stands = await MainRoot.LevelSystem.LoadLevel(mode, level);
  if (stands) userService.setPower(-modePower(mode), true, true);
  return stands;
}

/** The same from a menu or after a win: a tip that was paid for belongs to the level before. */
export function enterLevel(mode: GAME_MODE, level?: number): Promise<boolean> {
  MainRoot.GotTips = false;
  return playLevel(mode, level);
}
