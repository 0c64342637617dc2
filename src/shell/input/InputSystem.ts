import { GAME_EVENT } from '../../framework/events';
import { type Direction, stage } from '../../stage';

/** Whoever the direction buttons move. */
export interface Steered {
  /** False when something is in the way. */
  TryMove(direction: Direction): boolean;
  /** The win page is on its way, and with it the progress. */
  readonly won: boolean;
  /** It is best to start again. */
  readonly isStuck?: boolean;
}

/** Turns presses of the direction buttons into steps, and announces each step that was made. */
class InputSystem {
  private steered: Steered | null = null;
  /** Off while the steered one can't take a step; only its board writes it. */
  enableInput = true;

  /** Null when it leaves the scene. */
  AddCtrlObj(steered: Steered | null): void {
    this.steered = steered;
  }

  get isWon(): boolean {
    return this.steered?.won === true;
  }

  get isStuck(): boolean {
    return this.steered?.isStuck === true;
  }

  OnOnceDown(direction: Direction): void {
    if (!this.enableInput || !this.steered?.TryMove(direction)) return;
    stage.bus.emit(GAME_EVENT.ON_STEP_RUN, direction);
  }
}

export const inputSystem = new InputSystem();
