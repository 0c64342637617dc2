import type { Node } from '../stage';

/** Shakes a node where it is, for eighteen times as many seconds. */
export function shake(node: Node, seconds = 0.02): void {
  node
    .tween()
    .by(seconds, { x: 8, y: 8 })
    .by(seconds, { y: -8 })
    .by(seconds, { x: -8, y: -8 })
    .by(seconds, { x: -8 })
    .by(seconds, { y: 8 })
    .by(seconds, { x: 8 })
    .repeat(3);
}
