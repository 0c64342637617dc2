import { soundManager } from '../../framework/soundManager';
import { notes, playNote } from '../../kit/lineNote';

/** Steps within which another bite sounds higher than the last one. */
const STREAK = 55;
/** Steps of peace after which a hunter is heard again. */
const ALARM = 150;

/** What is heard depends on what happened shortly before. Times are steps of the game. */
export class Voices {
  private streak = 0;
  private bitten = -STREAK;
  private hunted = -ALARM;

  /** Whoever eats without a break hears the scale. */
  bite(now: number): void {
    this.streak = now - this.bitten < STREAK ? this.streak + 1 : 0;
    this.bitten = now;
    soundManager.playSound('PlayerEat');
    if (this.streak > 0) playNote(1 + ((this.streak - 1) % notes.length));
  }

  /** To be called for as long as a hunter is close: only the beginning is heard. */
  warn(now: number): void {
    if (now - this.hunted > ALARM) soundManager.playSound('hunted');
    this.hunted = now;
  }
}
