import { STEP } from '../loop';
import type { PointerReport } from '../touch';

const STEP_MS = STEP * 1000;
/** A frame this close to a step's length is exactly one step, whatever the display's rate says. */
const TOLERANCE_MS = 1.5;
/** What a late frame doesn't catch up with is lost. */
export const MOST_STEPS = 4;
/** A longer gap between two frames means that the page was hidden: nobody wants to catch up. */
const HIDDEN_MS = 300;

/** Says which steps a display frame makes. */
export class Schedule {
  private last = Number.NaN;
  /** Time for which no step has been made yet. */
  private left = 0;

  /** One time for each step: what pointers did until then belongs to it. The last takes all. */
  stepsAt(time: number): number[] {
    const gap = time - this.last;
    this.last = time;
    const steps = this.stepsFor(gap < HIDDEN_MS ? gap : STEP_MS);
    return Array.from({ length: steps }, (_, i) =>
      i === steps - 1 ? Infinity : time - (steps - 1 - i) * STEP_MS,
    );
  }

  private stepsFor(gap: number): number {
    if (Math.abs(gap - STEP_MS) < TOLERANCE_MS) return 1;
    this.left += gap;
    const steps = Math.floor(this.left / STEP_MS + 1e-6);
    this.left = steps > MOST_STEPS ? 0 : this.left - steps * STEP_MS;
    return Math.min(MOST_STEPS, steps);
  }
}

interface Place {
  x: number;
  y: number;
}

/** The mouse's finger, and a second one while the first is pinned. */
const MOUSE = [-1, -2] as const;

/** What pointers did, kept until the step to which it belongs. */
export class Pointers {
  private waiting: { time: number; report: PointerReport }[] = [];
  private mouse: number | null = null;
  private pinned: PointerReport | null = null;

  report(time: number, pointer: number, phase: PointerReport['phase'], { x, y }: Place): void {
    this.waiting.push({ time, report: { pointer, phase, x, y } });
  }

  until(time: number): PointerReport[] {
    const later = this.waiting.findIndex((entry) => entry.time > time);
    const due = this.waiting.splice(0, later < 0 ? this.waiting.length : later);
    return due.map(({ report }) => report);
  }

  /**
   * A mouse is one finger. Let go while it pins, that finger stays where it is, and the next press
   * is a second one.
   */
  reportMouse(time: number, phase: PointerReport['phase'], place: Place, pins: boolean): void {
    if (phase === 'down') this.mouse = this.pinned?.pointer === MOUSE[0] ? MOUSE[1] : MOUSE[0];
    if (this.mouse === null) return;
    if (phase === 'up' && pins && !this.pinned) {
      this.pinned = { pointer: this.mouse, phase, ...place };
    } else {
      this.report(time, this.mouse, phase, place);
    }
    if (phase === 'up' || phase === 'lost') this.mouse = null;
  }

  unpin(time: number): void {
    if (this.pinned) this.report(time, this.pinned.pointer, 'up', this.pinned);
    this.pinned = null;
  }
}
