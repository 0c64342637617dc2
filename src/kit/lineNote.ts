import { soundManager } from '../framework/soundManager';

const NOTES = 6;

/** A line that grows piece by piece sings: up the notes and down again. */
export function playLineNote(pieces: number): void {
  const at = (Math.floor(pieces) - 1) % (2 * NOTES - 2);
  soundManager.playSound(`line${1 + Math.min(at, 2 * NOTES - 2 - at)}`);
}
