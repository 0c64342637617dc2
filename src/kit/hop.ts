import type { Component, Node } from '../stage';

/** What moves for the show: the picture alone where a node has one, so that rules notice nothing. */
const shownOf = (node: Node): Node => node.child('picture') ?? node;

/** Where those stood who are in the air. */
const floors = new WeakMap<Node, number>();

/** Hops on the spot. */
export function hop(node: Node | null, times = 1, height = 12): void {
  if (!node) return;
  land(node);
  const shown = shownOf(node);
  const { y } = shown;
  floors.set(shown, y);
  shown
    .tween()
    .tagged('hop')
    .to(0.09, { y: y + height }, 'quadOut')
    .to(0.12, { y }, 'quadIn')
    .repeat(times)
    .call(() => floors.delete(shown));
}

/** Ends a hop at once; to be called before the node goes elsewhere. */
export function land(node: Node): void {
  const shown = shownOf(node);
  const y = floors.get(shown);
  if (y === undefined) return;
  shown.stopTweens('hop');
  shown.y = y;
  floors.delete(shown);
}

/** Tips over: that hurt. */
export function tipOver(node: Node): void {
  shownOf(node).tween().to(0.25, { angle: -80 }, 'backOut');
}

const wriggling = new WeakSet<Node>();

/** Shakes itself loose: it can be dragged, or wants to be. What is round has a picture to sway. */
export function wriggle(node: Node): void {
  if (wriggling.has(node)) return;
  wriggling.add(node);
  const shown = shownOf(node);
  const sway = (share: number) =>
    shown === node ? { angle: 10 * share } : { angle: 10 * share, x: 12 * share };
  shown
    .tween()
    .by(0.07, sway(1), 'quadOut')
    .by(0.12, sway(-2), 'quadInOut')
    .by(0.12, sway(2), 'quadInOut')
    .by(0.12, sway(-2), 'quadInOut')
    .by(0.08, sway(1), 'quadInOut')
    .call(() => wriggling.delete(node));
}

/** What can be dragged says so at the first touch, wherever that is. */
export function sayLoose(level: Component, things: () => readonly Node[]): void {
  let isNew = true;
  const start = () => {
    if (isNew) things().forEach(wriggle);
    isNew = false;
  };
  level.node.onTouch({ start }, level);
}
