import { Ink } from '../../kit/ink';
import { minus, type Point, plus } from '../../stage';
import type { Puzzle, Way } from './characters';
import { piecesOf, placeOf } from './level';

/** Where a finger takes a stroke, so that it is sure to get no other one. */
function grip(puzzle: Puzzle, stroke: number): Point {
  const pieces = piecesOf(puzzle);
  const piece = pieces[stroke];
  const others = pieces.filter((other) => other !== piece);
  const free = (place: Point) => Math.min(...others.map((other) => other.need(Ink).away(place)));
  const corners = piece.need(Ink).given.outline.map((corner) => plus(piece, corner));
  return corners.sort((a, b) => free(b) - free(a))[0];
}

/** The way of a finger that carries the stroke to where it makes the other character. */
export function wayOf(puzzle: Puzzle, way: Way): [Point, Point] {
  const start = grip(puzzle, way.stroke);
  return [start, plus(start, minus(placeOf(way), piecesOf(puzzle)[way.stroke]))];
}
