import { block } from '../../kit/block';
import { DragBase } from '../../shell/components';
import { drawing, Node, type PictureName, sprite, stage, text } from '../../stage';
import { Level_DU_14 } from './Level_DU_14';

const ASPHALT = 0xb3a5cc;
const LINE = 0xfffdf6;

/** The middle of the only free space. */
const SPACE = { x: 0, y: 236 };
/** From one row to the next. */
const ROW = 222;

/** Seen from above: full spaces around the free one, and the road below. */
function carPark(parked: Node[]): Node {
  const { height } = stage;
  const high = SPACE.y + ROW;
  const rows = Math.ceil((height / 2 - high) / 200) + 1;
  const lines = [-1, 1].map((side) => block(0, SPACE.y + side * 108, 640, 12, LINE, 6));
  return new Node(
    'carPark',
    {},
    drawing(
      {},
      block(0, 0, 760, height, ASPHALT),
      block(0, SPACE.y, 600, 204, 0xc4b8da, 24),
      ...lines,
      ...Array.from({ length: rows }, (_, i) => block(0, high + 108 + 216 * i, 640, 12, LINE, 6)),
      block(314, SPACE.y + 320, 12, 860, LINE, 6),
      ...[-280, -140, 0, 140, 280].map((x) => block(x, -250, 80, 14, 0xfff6c9, 7)),
      block(0, -900, 760, 1000, 0x8fd35e),
    ),
    text('P', { ...SPACE, size: 150, color: LINE, opacity: 190 }),
    ...[-280, -60, 170, 330].map((x, i) =>
      sprite('things/bush', { x, y: -388 - 20 * (i % 2), height: 96 }),
    ),
    ...parked,
  );
}

export function parking(): Node {
  const truckSpace = new Node('truckSpace', { ...SPACE, width: 560, height: 180 });
  const small = (picture: PictureName, x: number) =>
    sprite(picture, { x, y: SPACE.y, height: 172 }).add(DragBase);
  const carS = [small('things/car-top-red', -130), small('things/car-top-blue', 130)];
  const full = (picture: PictureName, x: number) =>
    sprite(picture, { x, y: SPACE.y + ROW, height: 168, angle: 90 });
  const parked = [full('things/car-top-green', -150), full('things/car-top-yellow', 120)];
  const carB = sprite('tricks/limo', { name: 'carB', y: -40 }).append(new Node('box'));
  return new Node('level', {}, carPark(parked), truckSpace, ...carS, carB).add(Level_DU_14, {
    truckSpace,
    carS,
    parked,
    carB,
  });
}
