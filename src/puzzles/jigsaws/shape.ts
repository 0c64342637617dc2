import {
  type Box,
  boxAround,
  boxHolds,
  distance,
  minus,
  outlinesOverlap,
  type Point,
  plus,
  turned,
} from '../../stage';

/** What a piece is like, seen from its middle. */
export interface Shape {
  outline: readonly Point[];
  /** Those of its corners that click to others; all of its outline when left out. */
  corners?: readonly Point[];
  /** What nothing may lie across: somewhat less than all of it, so that pieces may touch. */
  solid: readonly (readonly Point[])[];
}

/** How a piece lies. A mirrored one was turned over before it was turned. */
export interface Laid extends Point {
  angle: number;
  mirrored: boolean;
}

export interface Piece {
  shape: Shape;
  laid: Laid;
}

/** So far a corner reaches for another. */
const REACH = 50;

const placed = (points: readonly Point[], { x, y, angle, mirrored }: Laid): Point[] =>
  points.map((p) => plus({ x, y }, turned({ x: mirrored ? -p.x : p.x, y: p.y }, angle)));

export const cornersOf = ({ shape, laid }: Piece): Point[] =>
  placed(shape.corners ?? shape.outline, laid);

export const outlineOf = ({ shape, laid }: Piece): Point[] => placed(shape.outline, laid);

const solidOf = ({ shape, laid }: Piece): Point[][] =>
  shape.solid.map((part) => placed(part, laid));

export function areAcross(one: Piece, other: Piece): boolean {
  const others = solidOf(other).map((points) => ({ points, radius: 0 }));
  return solidOf(one).some((points) =>
    others.some((part) => outlinesOverlap({ points, radius: 0 }, part)),
  );
}

export const isInside = (frame: Box, piece: Piece): boolean =>
  solidOf(piece)
    .flat()
    .every((point) => boxHolds(frame, point));

/** All lie in the frame, and none across another. */
export const isWhole = (frame: Box, pieces: readonly Piece[]): boolean =>
  pieces.every(
    (piece, i) =>
      isInside(frame, piece) && pieces.slice(i + 1).every((other) => !areAcross(piece, other)),
  );

/** The way by which a piece clicks to the nearest corner, if there is one near. */
export function pull(piece: Piece, corners: readonly Point[]): Point | undefined {
  let nearest = REACH;
  let way: Point | undefined;
  for (const own of cornersOf(piece))
    for (const corner of corners) {
      const far = distance(own, corner);
      if (far >= nearest) continue;
      nearest = far;
      way = minus(corner, own);
    }
  return way;
}

/** Of one that lies in the tray. */
export const sizeOf = (piece: Piece): Box => boxAround(outlineOf(piece));
