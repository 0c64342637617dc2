import { ziManager } from '../../kit/characters';
import { type Point, times } from '../../stage';
import { nearest } from './nearest';
import type { Problem } from './problems';
import { kindOf } from './strokeKind';

/** What a stroke makes: a character, "have" for the right kind in the wrong place, or null. */
export type Written = string | null;

export const isCharacter = (written: Written): written is string =>
  written !== null && written !== 'have';

/**
 * Reads the stroke that a finger has added to a character on a square pad, seen from its middle. It is
 * what it resembles, however hastily it was written; elsewhere its kind and its cells decide.
 */
export function read(
  { id, lines }: Problem,
  stroke: readonly Point[],
  width: number,
  known: readonly string[] = [],
): Written {
  const onPad = Object.entries(lines).map(([made, line]) => [
    made,
    line.map((place) => times(place, width)),
  ]);
  const [start, end] = [stroke[0], stroke[stroke.length - 1]].map((place) =>
    ziManager.getMakePosOfVec2(place, width),
  );
  return (
    nearest(Object.fromEntries(onPad), stroke, known) ??
    ziManager.getMakeZi(id, kindOf(stroke), { start, end })
  );
}
