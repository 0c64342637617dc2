import { GAME_EVENT } from '../../framework/events';
import { type Direction, stage } from '../../stage';

/** Whoever the direction buttons move. */
export interface Steered {
  /** False when something is in the way. */
  TryMove(direction: Direction): boolean;
  /** The win page is on its way, and with it the progress. */
  readonly won: boolean;
  /** No way is left that wins. */
  readonly isStuck?: boolean;
}

/** More would go on long after the thumb has stopped. */
const MOST_EARLY = 2;

/** Turns presses of the direction buttons into steps, and announces each step that was made. */
class InputSystem {
  private steered: Steered | null = null;
  /** Presses that came during a step. */
  private early: Direction[] = [];
  /** Off while the steered one can't take a step; only its board writes it. */
  enableInput = true;

  /** Null when it leaves the scene. */
  AddCtrlObj(steered: Steered | null): void {
    this.steered = steered;
    this.early = [];
  }

  get isWon(): boolean {
    return this.steered?.won === true;
  }

  get isStuck(): boolean {
    return this.steered?.isStuck === true;
  }

  OnOnceDown(direction: Direction): void {
    if (!this.enableInput) {
      if (this.early.length < MOST_EARLY) this.early.push(direction);
    } else if (this.steered?.TryMove(direction)) stage.bus.emit(GAME_EVENT.ON_STEP_RUN, direction);
  }

  /**
   * To be called when a step has ended: makes the next one if that was asked for already, unless it
   * turns out to be unwise; then nothing more is made of what was pressed blindly.
   */
  catchUp(isWise: (direction: Direction) => boolean): void {
    const next = this.early.shift();
    if (next && isWise(next)) this.OnOnceDown(next);
    else this.early = [];
  }
}

export const inputSystem = new InputSystem();
