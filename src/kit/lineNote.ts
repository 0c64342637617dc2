import { soundManager } from '../framework/soundManager';
import { clamp } from '../stage';

/** From the lowest to the highest. */
export const notes = ['line1', 'line2', 'line3', 'line4', 'line5', 'line6'] as const;

/** Sings one of the notes, from 1 on. Whoever climbs higher stays on the last. */
export function playNote(step: number): void {
  soundManager.playSound(notes[clamp(step, 1, notes.length) - 1]);
}

/** A line that grows piece by piece sings: up the notes and down again. */
export function playLineNote(pieces: number): void {
  const at = (Math.floor(pieces) - 1) % (2 * notes.length - 2);
  playNote(1 + Math.min(at, 2 * notes.length - 2 - at));
}
