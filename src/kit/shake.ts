import type { Node, Point } from '../stage';
import { land } from './hop';

/** Where those stand who are being shaken. */
const homes = new WeakMap<Node, Point>();

/** Shakes a node where it is, for eighteen times as many seconds. */
export function shake(node: Node, seconds = 0.02): void {
  land(node);
  const home = (node.stopTweens('shake') && homes.get(node)) || node.position;
  homes.set(node, home);
  node.position = home;
  node
    .tween()
    .tagged('shake')
    .by(seconds, { x: 8, y: 8 })
    .by(seconds, { y: -8 })
    .by(seconds, { x: -8, y: -8 })
    .by(seconds, { x: -8 })
    .by(seconds, { y: 8 })
    .by(seconds, { x: 8 })
    .repeat(3);
}
