import { STEP } from './loop';

const STEP_MS = STEP * 1000;
/** A frame this close to a step's length is exactly one step, whatever the display's rate says. */
const TOLERANCE_MS = 1.5;
const MOST_STEPS = 4;

/** Tells how many steps a display frame is worth. */
export class FrameClock {
  private left = 0;

  stepsFor(frameMs: number): number {
    if (Math.abs(frameMs - STEP_MS) < TOLERANCE_MS) return 1;
    this.left += frameMs;
    const steps = Math.floor(this.left / STEP_MS + 1e-6);
    this.left = steps > MOST_STEPS ? 0 : this.left - steps * STEP_MS;
    return Math.min(MOST_STEPS, steps);
  }
}
