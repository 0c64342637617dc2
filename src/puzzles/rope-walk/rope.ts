import { type Box, cornersOf, outlinesOverlap, type Point } from '../../stage';

const overlap = (a: readonly Point[], b: readonly Point[], open = false): boolean =>
  outlinesOverlap({ points: [...a], radius: 0, open }, { points: [...b], radius: 0 });

/** Whether a straight rope touches something. */
export const touches = (from: Point, to: Point, thing: Box): boolean =>
  overlap([from, to], cornersOf(thing), true);

/** Whether a rope that is bent around a peg would slip off when its end is pulled there. */
export const slipsOff = (before: Point, peg: Box, bend: Point, end: Point): boolean =>
  !overlap([before, bend, end], cornersOf(peg));
