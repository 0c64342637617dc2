import { getCurrDateDayString } from '../framework/data_control';
import { type GAME_MODE, gameMode_json, type ModeRow } from '../framework/modes';
import { readNumber } from '../framework/storage';
import { stage } from '../stage';

const countKey = (mode: GAME_MODE): string => `mode-looked-${mode}`;
const dayKey = (mode: GAME_MODE): string => `mode-looked-date-${mode}`;

interface Looks {
  currLookedVideoCount: number;
  /** The day of the latest one; empty before the first. */
  lookVideoUnlockDate: string;
}

/** The mode's row; where it opens for videos, with those that the player has seen. */
export function getModeInfo(mode: GAME_MODE): (ModeRow & Partial<Looks>) | undefined {
  const row = gameMode_json[mode];
  if (!row?.lookVideCount) return row;
  return {
    ...row,
    currLookedVideoCount: readNumber(countKey(mode), 0),
    lookVideoUnlockDate: stage.storage.get(dayKey(mode)) ?? '',
  };
}

/** Counts a video for a mode that asks for some. */
export function addModeLookCount(mode: GAME_MODE): void {
  const count = getModeInfo(mode)?.currLookedVideoCount;
  if (count === undefined) return;
  stage.storage.set(countKey(mode), String(count + 1));
  stage.storage.set(dayKey(mode), getCurrDateDayString());
}
