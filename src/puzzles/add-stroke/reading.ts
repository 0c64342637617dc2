import { ziManager } from '../../kit/characters';
import type { Point } from '../../stage';
import { kindOf } from './strokeKind';

/** What a stroke makes: a character, "have" for the right kind in the wrong place, or null. */
export type Written = string | null;

export const isCharacter = (written: Written): written is string =>
  written !== null && written !== 'have';

/** Reads the stroke that a finger has added to a character on a square pad, seen from its middle. */
export function read(id: string, stroke: readonly Point[], width: number): Written {
  const [start, end] = [stroke[0], stroke[stroke.length - 1]].map((place) =>
    ziManager.getMakePosOfVec2(place, width),
  );
  return ziManager.getMakeZi(id, kindOf(stroke), { start, end });
}
