import { between, dot, minus, type Node, type Point, times, turned, unit } from '../../stage';
import { cutItemAni } from './cutItemAni';
import type { Corner } from './cutOutline';
import { crumble } from './showCut';

/** The pieces that lie in a holder, from the lowest to the topmost. */
export const piecesIn = (holder: Node): cutItemAni[] =>
  holder.drawnChildren.flatMap((child) => (child.isValid && child.get(cutItemAni)) || []);

/** The topmost piece under a finger; slivers are found by a finger that is a little beside. */
export function pieceAt(holder: Node, worldPoint: Point): cutItemAni | undefined {
  const near = piecesIn(holder)
    .map((piece) => ({ piece, away: piece.distanceTo(worldPoint) }))
    .filter(({ piece, away }) => away <= piece.reach);
  const closest = Math.min(...near.map(({ away }) => away));
  return near.filter(({ away }) => away === closest).at(-1)?.piece;
}

interface Cut {
  piece: cutItemAni;
  parts: Corner[][];
}

const cutsOf = (holder: Node, from: Point, to: Point): Cut[] =>
  piecesIn(holder)
    .map((piece) => ({ piece, parts: piece.partsAlong(from, to) }))
    .filter(({ parts }) => parts.length > 0);

/** Which pieces a stroke would cut. */
export const piecesUnder = (holder: Node, from: Point, to: Point): cutItemAni[] =>
  cutsOf(holder, from, to).map(({ piece }) => piece);

/**
 * Cuts all that lies in a holder along a stroke over the screen. Answers the pieces that it left, or
 * none. Of each thing the piece with the most corners stays the same node, the others are copies.
 */
export const cutPieces = (holder: Node, from: Point, to: Point): cutItemAni[] =>
  cutsOf(holder, from, to).flatMap(split);

function split({ piece, parts }: Cut): cutItemAni[] {
  const most = Math.max(...parts.map((part) => part.length));
  const kept = parts.findIndex((part) => part.length === most);
  const others = parts.filter((_, i) => i !== kept);
  const copies = others.map((part) => {
    const copy = piece.node.clone();
    piece.node.parent?.append(copy);
    copy.need(cutItemAni).drawToPoints(part);
    return copy.need(cutItemAni);
  });
  piece.drawToPoints(parts[kept]);
  return [piece, ...copies];
}

/**
 * Moves pieces away from the stroke that cut them, to both sides, and drops their crumbs. `ride`
 * moves what lies on one.
 */
export function partPieces(
  pieces: readonly cutItemAni[],
  from: Point,
  to: Point,
  push = 8,
  ride?: (piece: cutItemAni, way: Point) => void,
): void {
  const side = unit(turned(minus(from, to), 90));
  const middle = between(from, to, 0.5);
  for (const piece of pieces) {
    const way = times(side, dot(minus(piece.middle, middle), side) > 0 ? push : -push);
    piece.push(way);
    ride?.(piece, way);
  }
  const [holder] = pieces.map(({ node }) => node.parent);
  if (holder) crumble(holder, pieces, from, to);
}
