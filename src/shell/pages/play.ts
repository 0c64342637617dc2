import { uiModule } from '../../framework/boxes';
import { gameConfig, modePower } from '../../framework/gameConfig';
import type { GAME_MODE } from '../../framework/modes';
import { REWARD_TYPE, userService } from '../../framework/userService';
import { MainRoot } from '../MainRoot';

/** Whether the player can pay for a level of the mode; else offers power, where asked unlimited power too. */
export function hasPower(mode: GAME_MODE, offersUnlimited = false): boolean {
  if (userService.getPower() >= modePower(mode)) return true;
  void offerPower(offersUnlimited);
  return false;
}

async function offerPower(offersUnlimited: boolean): Promise<void> {
  const { ADD_ONCE_POWER, CLICK_POWER_INFINITY_PROBABILITY } = gameConfig;
  const offer = await uiModule.showUserPropGet(REWARD_TYPE.POWER, ADD_ONCE_POWER);
  if (offer && offersUnlimited) await uiModule.showInfinityPower(CLICK_POWER_INFINITY_PROBABILITY);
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
