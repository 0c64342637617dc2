import { ziManager } from '../../kit/characters';
import { type Point, plus } from '../../stage';
import { kindsOf } from './strokeKind';

/** What a stroke makes: a character, "have" for the right kind in the wrong place, or null. */
export type Written = string | null;

export const isCharacter = (written: Written): written is string =>
  written !== null && written !== 'have';

/** So near to its edge, in px, a place may as well belong to the next cell. */
const EDGE = 16;
const around: readonly Point[] = [
  { x: 0, y: 0 },
  { x: EDGE, y: 0 },
  { x: -EDGE, y: 0 },
  { x: 0, y: EDGE },
  { x: 0, y: -EDGE },
];

/** Reads the stroke that a finger has added to a character on a square pad, seen from its middle. */
export function read(id: string, stroke: readonly Point[], width: number): Written {
  const [kind, ...otherKinds] = kindsOf(stroke);
  const cellsOf = (place: Point) =>
    around.map((shift) => ziManager.getMakePosOfVec2(plus(place, shift), width));
  const [start, ...otherStarts] = cellsOf(stroke[0]);
  const [end, ...otherEnds] = cellsOf(stroke[stroke.length - 1]);
  const make = (b: string, place = { start, end }) => ziManager.getMakeZi(id, b, place);
  const made = make(kind);
  if (isCharacter(made)) return made;
  // In doubt it is what makes a character.
  const others = [
    ...otherKinds.map((other) => make(other)),
    ...otherStarts.map((other) => make(kind, { start: other, end })),
    ...otherEnds.map((other) => make(kind, { start, end: other })),
  ];
  return others.find(isCharacter) ?? made;
}
