import { beckon, colours, pressable } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { block } from '../../kit/block';
import { click, drawing, Node, type PictureName, sprite, stage } from '../../stage';
import { Level_PIM_2 } from './Level_PIM_2';

/** The road's middle and half its width. */
const ROAD = { y: -20, half: 190 };

function street(): Node {
  const { height } = stage;
  const { half, y } = ROAD;
  const stripes = [-2, -1, 0, 1, 2].map((i) => block(0, y + i * 72, 190, 38, 0xfffdf6, 8));
  const trees: [PictureName, number, number, number][] = [
    ['tricks/tree', -290, 290, 250],
    ['tricks/fir', -170, 350, 210],
    ['tricks/house', 240, -390, 230],
    ['things/bush', -270, -330, 100],
    ['tricks/tree', -160, -440, 200],
  ];
  return new Node(
    'street',
    {},
    drawing(
      {},
      block(0, 0, 760, height, 0xa4e06d),
      block(0, y, 760, 2 * half + 90, 0xe6dcf2),
      block(0, y, 760, 2 * half + 14, 0xfffdf6),
      block(0, y, 760, 2 * half, 0xa99bc4),
      ...[-300, -180, 180, 300].map((x) => block(x, y, 70, 12, 0xfff6c9, 6)),
      ...stripes,
    ),
    ...trees.map(([picture, x, at, size]) => sprite(picture, { x, y: at, height: size })),
  );
}

/** A lamp for people on foot, as large as a thumb wants it. */
function trafficLight(): { press: Node; light: Node } {
  const lamp = (name: string, y: number, fill: number, picture: PictureName, active: boolean) =>
    drawing({ name, active, y }, { circle: { x: 0, y: 0 }, radius: 52, fill }).append(
      sprite(picture, { height: 72 }),
    );
  const light = new Node(
    'lamps',
    {},
    lamp('red', 62, 0xf0446a, 'tricks/hand-stop', true),
    lamp('green', -62, colours.green, 'tricks/walking', false),
  );
  const press = pressable(
    {
      name: 'light',
      x: 225,
      y: 328,
      scale: 0.8,
      width: 180,
      height: 280,
      click: click(Level_PIM_2, 'OnTouchLight'),
    },
    drawing(
      {},
      block(0, -155, 24, 70, colours.locked, 10),
      block(0, -8, 154, 268, colours.night, 44),
      block(0, 0, 154, 268, 0x5a4690, 44),
      { circle: { x: 0, y: 62 }, radius: 54, fill: 0x3a2a66 },
      { circle: { x: 0, y: -62 }, radius: 54, fill: 0x3a2a66 },
    ),
    light,
  );
  return { press, light };
}

export function crossing(): Node {
  const lanes = [ROAD.y + 95, ROAD.y - 95];
  const cars: [PictureName, number, number][] = [
    ['things/car-top-blue', 0, -330],
    ['things/car-top-yellow', 0, 40],
    ['things/car-top-red', 0, 370],
    ['things/car-top-green', 1, -180],
    ['things/car-top-red', 1, 190],
  ];
  const carRoot = new Node(
    'cars',
    {},
    ...cars.map(([picture, lane, x]) =>
      sprite(picture, { x, y: lanes[lane], height: 176, angle: 90 }),
    ),
  );
  const man = actor('man', { y: 190, height: 210 });
  const { press, light } = trafficLight();
  return new Node('level', {}, street(), carRoot, beckon(new Node('post', {}, press)), man).add(
    Level_PIM_2,
    { light, press, man, carRoot },
  );
}
