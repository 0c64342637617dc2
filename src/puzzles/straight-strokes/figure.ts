import { placeOf, readGrid } from '../../kit/board';
import { distanceToSegment, type Point } from '../../stage';

/** Dots to be passed, and places beside them where a stroke may turn although nothing is shown. */
export interface Figure {
  readonly places: readonly Point[];
  /** How many of them are dots; they come first. */
  readonly dots: number;
  /** For each place those to which a straight line leads past no other one. */
  readonly links: readonly (readonly number[])[];
}

/** What a figure may fill. */
const ROOM = { width: 560, height: 600 };
/** A finger that passes a place this near is caught by it. */
export const NEAR = 52;
export function figure(dots: readonly Point[], turns: readonly Point[] = []): Figure {
  const places = [...dots, ...turns];
  const isFree = (a: Point, b: Point) =>
    a !== b && !places.some((p) => p !== a && p !== b && distanceToSegment(p, a, b) < NEAR);
  const links = places.map((a) => places.flatMap((b, i) => (isFree(a, b) ? [i] : [])));
  return { places, dots: dots.length, links };
}

/** Reads a figure that is drawn in text: `o` is a dot, `+` a place to turn, `.` nothing. */
export function readFigure(drawing: string): Figure {
  const grid = readGrid(drawing);
  const pitch = Math.min(ROOM.width / (grid.columns - 1), ROOM.height / (grid.rows - 1));
  const places = (sign: string) =>
    grid.signs.flatMap((own, cell) => (own === sign ? [placeOf(grid, cell, pitch)] : []));
  return figure(places('o'), places('+'));
}
