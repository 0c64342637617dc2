import { face } from '../../kit/face';
import { Component, drawing, Node, sprite, stage } from '../../stage';
import { Level_PIM_1 } from './Level_PIM_1';

/** The bow's own place: the arrow lies far above it. */
const BOW = -556;
const TARGET = 190;
const SIZE = 130;
/** Drawn large, so that it stays round. */
const DRAWN = 750;

/** Its rings are as large as the node. */
class Rings extends Component<{ rings: Node }> {
  override lateUpdate(): void {
    this.given.rings.scale = this.node.width / DRAWN;
  }
}

export function archery(): Node {
  const disc = (share: number, fill: number) => ({
    circle: { x: 0, y: 0 },
    radius: (share * DRAWN) / 2,
    fill,
  });
  const look = face({ size: 150, y: 20 });
  const rings = drawing(
    {},
    { ...disc(1, 0x8a4a2c), shift: { x: 0, y: -16 } },
    disc(1, 0xd9733f),
    disc(0.9, 0xfffaf0),
    disc(0.72, 0xff8a5c),
    disc(0.53, 0xfffaf0),
    disc(0.36, 0xffd04a),
  ).append(look);
  const target = new Node('target', { y: TARGET, width: SIZE, height: SIZE }, rings).add(Rings, {
    rings,
  });
  const { height } = stage;
  const hill = drawing(
    {},
    { circle: { x: -60, y: -1230 }, radius: 1230, fill: 0xb4e98c },
    { circle: { x: 200, y: -2200 }, radius: 2040, fill: 0x9fdc6c },
  );
  const post = drawing(
    { y: TARGET },
    { box: { x: -12, y: -210, width: 24, height: 220 }, corner: 10, fill: 0xa3623f },
  );
  const around = new Node('around', { y: height / 4 - 60, width: 750, height: height / 2 + 60 });
  const bow = new Node(
    'bow',
    { y: BOW, width: 750, height: 440, anchorY: 0.05 },
    sprite('tricks/longbow', { y: 185 }),
  );
  const winImg = sprite('things/trophy', {
    name: 'winImg',
    x: 250,
    y: -60,
    height: 170,
    active: false,
  });
  return new Node('level', {}, hill, post, around, target, bow, winImg).add(Level_PIM_1, {
    bow,
    target,
    face: look,
    winImg,
    around,
  });
}
