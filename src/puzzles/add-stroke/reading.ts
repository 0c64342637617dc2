import { ziManager } from '../../kit/characters';
import { type Point, times } from '../../stage';
import { nearest } from './nearest';
import type { Problem } from './problems';
import { kindOf } from './strokeKind';

/** What a stroke makes: a character, "have" for the right kind in the wrong place, or null. */
export type Written = string | null;

export const isCharacter = (written: Written): written is string =>
  written !== null && written !== 'have';

function resembled(
  { strokes }: Problem,
  stroke: readonly Point[],
  width: number,
  known?: readonly string[],
): string | undefined {
  const onPad = strokes.map(
    ([made, line]) => [made, line.map((place) => times(place, width))] as const,
  );
  return nearest(onPad, stroke, known);
}

/**
 * Reads the stroke that a finger has added to a character on a square pad, seen from its middle. It is
 * what it resembles, however hastily it was written; elsewhere its kind and its cells decide.
 */
export function read(
  problem: Problem,
  stroke: readonly Point[],
  width: number,
  known?: readonly string[],
): Written {
  const near = resembled(problem, stroke, width, known);
  if (near) return problem.lines[near] ? near : null;
  const [start, end] = cellsOf(stroke, width);
  return ziManager.getMakeZi(problem.id, kindOf(stroke), { start, end });
}

/** The cells in which a stroke begins and ends. */
export const cellsOf = (stroke: readonly Point[], width: number): number[] =>
  [stroke[0], stroke[stroke.length - 1]].map((place) => ziManager.getMakePosOfVec2(place, width));

/** What a stroke makes that is a character, too, but no answer. */
export function readOther(problem: Problem, stroke: readonly Point[], width: number) {
  const near = resembled(problem, stroke, width);
  return near && problem.others[near] ? near : undefined;
}
