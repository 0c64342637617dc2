import { type Point, turned } from '../geometry';
import type { Node } from '../node';

export interface Place extends Point {
  angle: number;
  scaleX: number;
  scaleY: number;
}

/** Below a mirrored parent angles run backwards. */
const sense = ({ scaleX, scaleY }: { scaleX: number; scaleY: number }): number =>
  Math.sign(scaleX * scaleY);

/** Where a node stands in the world. Unlike its matrix this keeps whole turns. */
export function placeOf(node: Node): Place {
  let { x, y, angle, scaleX, scaleY } = node;
  for (let above = node.parent; above; above = above.parent) {
    const inside = { x: x * above.scaleX, y: y * above.scaleY };
    const p = above.angle === 0 ? inside : turned(inside, above.angle);
    x = above.x + p.x;
    y = above.y + p.y;
    angle = above.angle + sense(above) * angle;
    scaleX *= above.scaleX;
    scaleY *= above.scaleY;
  }
  return { x, y, angle, scaleX, scaleY };
}

/** Below a parent that is scaled down to nothing there are no places: the node keeps its own. */
export function putAt(node: Node, p: Point, angle: number): void {
  const above = node.parent && placeOf(node.parent);
  if (above && sense(above) === 0) return;
  node.worldPosition = p;
  node.angle = above ? (angle - above.angle) * sense(above) : angle;
}

export function depthOf(node: Node): number {
  let depth = 0;
  for (let above = node.parent; above; above = above.parent) depth++;
  return depth;
}
