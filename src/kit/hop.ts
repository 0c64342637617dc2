import type { Node } from '../stage';

/** What moves for the show: the picture alone where a node has one, so that rules notice nothing. */
const shownOf = (node: Node): Node => node.child('picture') ?? node;

/** Hops on the spot. */
export function hop(node: Node | null, times = 1, height = 12): void {
  if (!node) return;
  shownOf(node)
    .tween()
    .by(0.09, { y: height }, 'quadOut')
    .by(0.12, { y: -height }, 'quadIn')
    .repeat(times);
}

/** Tips over: that hurt. */
export function tipOver(node: Node): void {
  shownOf(node).tween().to(0.25, { angle: -80 }, 'backOut');
}
