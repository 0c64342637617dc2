/** 1 once unlimited power was granted. */
export const INFINITY_KEY = 'user-is-infinity';
/** When it was first offered. */
export const INFINITY_TIME_KEY = 'user-logintime';

/** A length of time as players read it. */
export function minutesText(minutes: number): string {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  return `${hours > 0 ? `${hours}小时` : ''}${rest > 0 || hours === 0 ? `${rest}分钟` : ''}`;
}
