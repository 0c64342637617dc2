import { Component, drawing, Node, type PictureName, type Point, sprite } from '../../stage';
import { WHOLE } from './share';

/** Which part of a thing: how often it has been cut for it, and its place among the pieces. */
export class Piece extends Component<{ good: number; cuts: number; home: Point }> {
  /** Who has got it. */
  givenTo?: number;

  /** How much of a thing it is, in quarters. */
  get amount(): number {
    return WHOLE / 2 ** this.given.cuts;
  }
}

/** Between pieces that lie side by side. */
const GAP = 16;

/** A part of a picture: all of it, a half, or a quarter. */
function piece(
  picture: PictureName,
  size: { width: number; height: number },
  middle: Point,
  good: number,
  cuts: number,
  i: number,
): Node {
  const width = cuts > 0 ? size.width / 2 : size.width;
  const height = cuts > 1 ? size.height / 2 : size.height;
  const side = cuts > 0 ? (i % 2 === 0 ? -1 : 1) : 0;
  const level = cuts > 1 ? (i < 2 ? 1 : -1) : 0;
  const home = {
    x: middle.x + (side * (size.width / 2 + (cuts > 0 ? GAP : 0))) / 2,
    y: middle.y + (level * (size.height / 2 + GAP)) / 2,
  };
  const whole = sprite(picture, { width: size.width, height: size.height });
  Object.assign(whole, { x: (-side * size.width) / 4, y: (-level * size.height) / 4 });
  const box = { x: -width / 2, y: -height / 2, width, height };
  const part = drawing({ width, height, clip: true }, { box, fill: 0xffffff }).append(whole);
  return new Node(
    `piece${good}-${cuts}-${i}`,
    { ...home, width, height, active: cuts === 0 },
    part,
  ).add(Piece, { good, cuts, home });
}

/** A thing as a whole, in halves and in quarters; only the whole is seen at first. */
export function cuttable(picture: PictureName, width: number, good: number, middle: Point): Node[] {
  const { height } = sprite(picture, { width });
  return [0, 1, 2].flatMap((cuts) =>
    Array.from({ length: 2 ** cuts }, (_, i) =>
      piece(picture, { width, height }, middle, good, cuts, i),
    ),
  );
}
