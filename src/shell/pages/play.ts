import { uiModule } from '../../framework/boxes';
import { GAME_EVENT } from '../../framework/events';
import { gameConfig, modePower } from '../../framework/gameConfig';
import type { GAME_MODE } from '../../framework/modes';
import { REWARD_TYPE, userService } from '../../framework/userService';
import { stage } from '../../stage';
import { LevelBase } from '../levels/LevelBase';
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

/** The same after a try. Nobody has to set up again what he had in it when he lost. */
export async function playAgain(mode: GAME_MODE, setUp?: unknown, level?: number): Promise<void> {
  const stands = await playLevel(mode, level);
  if (!stands || setUp === undefined) return;
  // All that is in the level starts first.
  stage.canvas.getBelow(LevelBase)?.after(0, () => stage.bus.emit(GAME_EVENT.ON_TRY_AGAIN, setUp));
}

/** The same from a menu or after a win: a tip that was paid for belongs to the level before. */
export function enterLevel(mode: GAME_MODE, level?: number): Promise<boolean> {
  MainRoot.GotTips = false;
  return playLevel(mode, level);
}
