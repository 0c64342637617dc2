import { type Point, turned } from '../geometry';
import type { Node } from '../node';

export interface Place extends Point {
  angle: number;
  scaleX: number;
  scaleY: number;
}

/** Below a mirrored parent angles run backwards. */
const sense = (node: Node): number => (node.scaleX * node.scaleY < 0 ? -1 : 1);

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

export function putAt(node: Node, p: Point, angle: number): void {
  node.worldPosition = p;
  if (!node.parent) {
    node.angle = angle;
    return;
  }
  const above = placeOf(node.parent);
  node.angle = (angle - above.angle) * (above.scaleX * above.scaleY < 0 ? -1 : 1);
}

export function depthOf(node: Node): number {
  let depth = 0;
  for (let above = node.parent; above; above = above.parent) depth++;
  return depth;
}
