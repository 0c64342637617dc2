import { type cutItemAni, pieceAt } from '../../kit/cut';
import { type Component, type Node, plus, type Touch } from '../../stage';

interface Carrying {
  /** Whether a piece may be picked up now. */
  may: () => boolean;
  drop: (piece: cutItemAni) => void;
}

/** Lets one finger at a time carry the pieces of a holder. Answers what it holds. */
export function carryPieces(
  owner: Component,
  holder: Node,
  { may, drop }: Carrying,
): () => cutItemAni | undefined {
  const { node } = owner;
  let held: { piece: cutItemAni; touch: Touch } | undefined;
  const start = (touch: Touch) => {
    const piece = !held && may() && pieceAt(holder, node.toWorld(touch.in(node)));
    if (!piece) return;
    held = { piece, touch };
    piece.lifted = true;
  };
  const move = (touch: Touch) => {
    if (touch !== held?.touch) return;
    const piece = held.piece.node;
    piece.position = plus(piece.position, touch.movedIn(holder));
  };
  const lift = (touch: Touch) => {
    if (touch !== held?.touch) return;
    const { piece } = held;
    held = undefined;
    piece.lifted = false;
    drop(piece);
  };
  node.onTouch({ start, move, lift }, owner);
  return () => held?.piece;
}
