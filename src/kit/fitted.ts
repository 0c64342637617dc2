import { type Node, type PictureName, sprite } from '../stage';

/** A picture that fits into a square. */
export function fitted(picture: PictureName, size: number, name = 'thing'): Node {
  const node = sprite(picture, { name });
  const scale = size / Math.max(node.width, node.height);
  return Object.assign(node, { width: node.width * scale, height: node.height * scale });
}
