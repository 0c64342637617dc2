import { stage } from '../stage';
import { readNumber } from './storage';

const UNLOCK_KEY = 'user-unlock';
const FIRST_PLAY_KEY = 'user-first-play';

/** A level that opens something for the player; it is kept apart from the progress in the modes. */
export const getUnlockLevel = (): number => readNumber(UNLOCK_KEY, 0);

export const setUnlockLevel = (value: number, relative = false): void =>
  stage.storage.set(UNLOCK_KEY, String(relative ? getUnlockLevel() + value : value));

/** When the player's first level began; the first call notes it. */
export function loadFirstPlayerTime(): number {
  const time = readNumber(FIRST_PLAY_KEY, stage.now());
  if (!stage.storage.get(FIRST_PLAY_KEY)) stage.storage.set(FIRST_PLAY_KEY, String(time));
  return time;
}
