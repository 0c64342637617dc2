import { type cutItemAni, pieceAt } from '../../kit/cut';
import { type Component, minus, type Point, plus, type Touch } from '../../stage';
import type { Counter } from './Counter';

interface Carrying {
  /** Whether a piece may be picked up now. */
  may: () => boolean;
  /** A piece has come to rest, on the scale or on the board. */
  whenLaid: () => void;
  /**
   * Where there is a knife: who begins on the very edge of a piece wants to cut it, unless the finger
   * then comes to the scale.
   */
  sheathe?: () => void;
}

/** So near to its edge nobody takes hold of a piece. */
const EDGE = 5;

/** Lets one finger at a time carry the goods. Answers what it holds. */
export function carryPieces(
  owner: Component,
  counter: Counter,
  { may, whenLaid, sheathe }: Carrying,
): () => cutItemAni | undefined {
  const { node } = owner;
  const { display, goods, plate } = counter.given;
  const { order } = display.node;
  let held: { piece: cutItemAni; touch: Touch; from: Point } | undefined;
  let grazed: Pick<NonNullable<typeof held>, 'piece' | 'touch'> | undefined;
  const placeOf = (touch: Touch) => node.toWorld(touch.in(node));
  const pickUp = (piece: cutItemAni, touch: Touch) => {
    held = { piece, touch, from: piece.node.position };
    piece.lifted = true;
    // It passes over the number, too.
    display.node.order = 0;
    piece.resize(1, placeOf(touch));
  };
  const start = (touch: Touch) => {
    const at = placeOf(touch);
    const piece = !held && may() && pieceAt(goods, at);
    grazed = undefined;
    if (!piece) return;
    const isOnEdge = piece.reach === 0 && piece.depthAt(at) < EDGE;
    if (sheathe && isOnEdge && !plate.holds(at)) grazed = { piece, touch };
    else pickUp(piece, touch);
  };
  const move = (touch: Touch) => {
    if (touch === grazed?.touch && plate.holds(placeOf(touch))) {
      sheathe?.();
      const { piece } = grazed;
      grazed = undefined;
      piece.push(minus(placeOf(touch), piece.middle));
      pickUp(piece, touch);
      return;
    }
    if (touch !== held?.touch) return;
    const piece = held.piece.node;
    piece.position = plus(piece.position, touch.movedIn(goods));
  };
  const letGo = ({ piece }: NonNullable<typeof held>, at: Point) => {
    held = undefined;
    piece.lifted = false;
    display.node.order = order;
    counter.lay(piece, at);
    whenLaid();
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
