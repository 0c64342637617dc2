import { colours } from '../../framework/parts';
import {
  between,
  drawing,
  type Node,
  type PictureName,
  type Point,
  sprite,
  text,
} from '../../stage';

/** Says that passing costs one of something. */
function toll(picture: PictureName, place: Point): Node {
  const box = { x: -52, y: -25, width: 104, height: 50 };
  const plate = { box, corner: 25, fill: 0xfffdf6, stroke: { color: colours.lavender, width: 4 } };
  return drawing({ ...place }, plate).append(
    text('-1', { x: -26, size: 32, color: colours.ink }),
    sprite(picture, { x: 22, height: 36 }),
  );
}

/** A sign halfway between each place of a way and the next. */
export const tolls = (picture: PictureName, way: readonly Point[]): Node[] =>
  way.slice(1).map((place, i) => toll(picture, between(way[i], place, 0.5)));
