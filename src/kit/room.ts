import { stage } from '../stage';

/** The middle of what the page leaves to a level below a title of two lines. */
export const PLAY_MIDDLE = -57;

interface Room {
  top: number;
  bottom: number;
  middle: number;
  height: number;
  /** How many times as high it is as on the lowest screen. */
  growth: number;
}

/** What the page's parts leave to a level in height, below a title of one line. */
export function freeRoom(): Room {
  const top = stage.height / 2 - 226;
  const bottom = 150 - stage.height / 2;
  const height = top - bottom;
  const growth = height / (height - stage.extraHeight);
  return { top, bottom, middle: (top + bottom) / 2, height, growth };
}
