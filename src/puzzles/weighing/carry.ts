import { type cutItemAni, pieceAt } from '../../kit/cut';
import { type Component, minus, type Node, type Point, plus, type Touch } from '../../stage';

interface Carrying {
  /** Whether a piece may be picked up now. */
  may: () => boolean;
  drop: (piece: cutItemAni, at: Point) => void;
  /**
   * Where there is a knife: who begins on the very edge of a piece wants to cut it, unless the finger
   * then comes here.
   */
  knife?: { until: Node; sheathe: () => void };
}

/** So near to its edge nobody takes hold of a piece. */
const EDGE = 5;

/** Lets one finger at a time carry the pieces of a holder. Answers what it holds. */
export function carryPieces(
  owner: Component,
  holder: Node,
  { may, drop, knife }: Carrying,
): () => cutItemAni | undefined {
  const { node } = owner;
  let held: { piece: cutItemAni; touch: Touch; from: Point } | undefined;
  let grazed: Pick<NonNullable<typeof held>, 'piece' | 'touch'> | undefined;
  const placeOf = (touch: Touch) => node.toWorld(touch.in(node));
  const pickUp = (piece: cutItemAni, touch: Touch) => {
    held = { piece, touch, from: piece.node.position };
    piece.lifted = true;
    piece.resize(1, placeOf(touch));
  };
  const start = (touch: Touch) => {
    const at = placeOf(touch);
    const piece = !held && may() && pieceAt(holder, at);
    grazed = undefined;
    if (!piece) return;
    const isOnEdge = piece.reach === 0 && piece.depthAt(at) < EDGE;
    if (knife && isOnEdge && !knife.until.holds(at)) grazed = { piece, touch };
    else pickUp(piece, touch);
  };
  const move = (touch: Touch) => {
    if (touch === grazed?.touch && knife?.until.holds(placeOf(touch))) {
      knife.sheathe();
      const { piece } = grazed;
      grazed = undefined;
      piece.push(minus(placeOf(touch), piece.middle));
      pickUp(piece, touch);
      return;
    }
    if (touch !== held?.touch) return;
    const piece = held.piece.node;
    piece.position = plus(piece.position, touch.movedIn(holder));
  };
  const letGo = ({ piece }: NonNullable<typeof held>, at: Point) => {
    held = undefined;
    piece.lifted = false;
    drop(piece, at);
  };
  const lift = (touch: Touch) => {
    if (touch === held?.touch) letGo(held, placeOf(touch));
  };
  const lose = (touch: Touch) => {
    if (touch !== held?.touch) return;
    held.piece.node.position = held.from;
    letGo(held, node.toWorld(touch.startIn(node)));
  };
  node.onTouch({ start, move, lift, lose }, owner);
  return () => held?.piece;
}
