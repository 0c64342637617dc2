import { gameConfig } from '../gameConfig';
import { readNumber } from '../storage';

/** 1 as long as the player has unlimited power. */
export const INFINITY_KEY = 'user-is-infinity';
/** When it began, else when it was offered last. */
export const INFINITY_TIME_KEY = 'user-logintime';

/** Power comes back by the clock, or ends by it. */
export const isTimed = (): boolean =>
  gameConfig.CAN_REST_POWER === 1 || readNumber(INFINITY_KEY, 0) !== 0;

/** A length of time as players read it. */
export function minutesText(minutes: number): string {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  return `${hours > 0 ? `${hours}小时` : ''}${rest > 0 || hours === 0 ? `${rest}分钟` : ''}`;
}
