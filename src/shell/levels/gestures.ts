import {
  type Component,
  distance,
  dot,
  length,
  minus,
  type Node,
  type Point,
  type Touch,
  type TouchHandlers,
  times,
} from '../../stage';
import { TOUCH_TYPE } from './enums';

/**
 * Hears of a gesture's kind, how far it went since it began and since the last report, both in
 * screen units; for a pinch both are factors.
 */
export type Gesture = (
  kind: TOUCH_TYPE,
  offset: Point,
  delta: Point,
  node: Node,
  touch: Touch,
) => unknown;

/** What else a node may say of its fingers. */
export type FingerRules = Partial<Pick<TouchHandlers, 'lose' | 'fingers' | 'moving'>>;

/** Two fingers whose ways differ by less than 60 degrees slide together. */
const SAME_WAY = 0.5;

/**
 * Reports what the fingers on a node do together, until the owner ends. What the phone takes away lets
 * go of the node where it was taken, unless the rules say more.
 */
export function watchGestures(
  owner: Component,
  node: Node,
  onMove: Gesture,
  onEnd?: (touch: Touch) => unknown,
  rules?: FingerRules,
): void {
  let ratio = 1;
  const move = (touch: Touch) => {
    const [first, second] = touch.all;
    const offset = minus(first.at, first.start);
    const delta = minus(first.at, first.last);
    if (!second) return onMove(TOUCH_TYPE.SINGLE, offset, delta, node, touch);
    const other = minus(second.at, second.start);
    // Not a number while one of them has not moved: that is a pinch, too.
    const cosine = dot(offset, other) / (length(offset) * length(other));
    if (cosine > SAME_WAY)
      return onMove(TOUCH_TYPE.DOUBLE_SLIDER, other, times(delta, 0.8), node, touch);
    const before = ratio;
    ratio = distance(first.at, second.at) / distance(first.start, second.start);
    const change = ratio - before;
    const both = (factor: number): Point => ({ x: factor, y: factor });
    return onMove(TOUCH_TYPE.DOUBLE_ZOOM, both(ratio), both(change), node, touch);
  };
  let from = node.position;
  const start = () => {
    ratio = 1;
    from = node.position;
  };
  const lose = (touch: Touch) => {
    node.position = from;
    onEnd?.(touch);
  };
  node.onTouch({ start, move, lift: onEnd, lose, ...rules }, owner);
}
