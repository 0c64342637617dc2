import { colours } from '../../framework/parts';
import { drawing, type Node, type PictureName, type Point, sprite, text } from '../../stage';

/** Lies on a way where passing costs one of something. */
export function toll(picture: PictureName, place: Point): Node {
  const box = { x: -52, y: -25, width: 104, height: 50 };
  const plate = { box, corner: 25, fill: 0xfffdf6, stroke: { color: 0xbfa9de, width: 4 } };
  return drawing({ ...place }, plate).append(
    text('-1', { x: -26, size: 32, color: colours.ink }),
    sprite(picture, { x: 22, height: 36 }),
  );
}
