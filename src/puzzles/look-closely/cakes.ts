import { background } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type PictureName, sprite, stage } from '../../stage';
import { Level_DU_2, type Topping } from './Level_DU_2';

interface Red extends Topping {
  picture: PictureName;
  /** On its head, as a strawberry lies on a cake. */
  turned?: boolean;
}

const reds: Red[] = [
  { picture: 'things/tomato', words: '我是番茄！', exit: 'rolls', turned: true },
  { picture: 'tricks/ladybird', words: '拜拜！', exit: 'flies' },
  { picture: 'things/apple', words: '我是苹果！', exit: 'rolls', turned: true },
  { picture: 'things/chilli', words: '小心，辣！', exit: 'hops', turned: true },
  { picture: 'things/ball-red', words: '接球！', exit: 'rolls' },
  { picture: 'things/cherries', words: '我们是樱桃！', exit: 'hops', turned: true },
  { picture: 'things/mushroom', words: '别吃我！', exit: 'hops' },
  { picture: 'things/heart', words: '爱你哟！', exit: 'flies', turned: true },
  { picture: 'things/rose', words: '送给你！', exit: 'hops' },
  { picture: 'things/balloon', words: '飞走啦！', exit: 'flies' },
  { picture: 'things/lipstick', words: '这可不能吃！', exit: 'hops' },
];

const COLUMNS = 3;

/** Four shelves with three cakes each; the last one is the right one. */
export function cakes(): Node {
  const { top, bottom, height } = freeRoom();
  const rise = height / 4;
  const place = (i: number) => ({
    x: ((i % COLUMNS) - 1) * 232,
    y: top - rise * (Math.floor(i / COLUMNS) + 1) + 88,
  });
  const cake = (i: number, red: Node): Node =>
    new Node(
      `cake${i + 1}`,
      { ...place(i), width: 220, height: Math.min(230, rise) },
      Object.assign(red, { y: 72 }),
      sprite('tricks/cream-cake'),
    );
  const others = reds.map(({ picture, turned, ...topping }, i) => {
    const red = sprite(picture, { name: 'red', height: 74, angle: turned ? 180 : 0 });
    return { cake: cake(i, red), red, topping };
  });
  const strawberry = sprite('things/strawberry', { height: 74, angle: 180 });
  const right = cake(reds.length, strawberry);
  const shelves = [1, 2, 3, 4].map((row) => {
    const y = top - rise * row;
    return drawing(
      {},
      { box: { x: -375, y: y - 18, width: 750, height: 34 }, fill: 0x9a5233 },
      { box: { x: -375, y: y - 8, width: 750, height: 28 }, fill: 0xd98a4f },
      { box: { x: -375, y: y + 12, width: 750, height: 8 }, fill: 0xf2b678 },
    );
  });
  const wall = drawing(
    {},
    { box: { x: -375, y: bottom - 8, width: 750, height: stage.height }, fill: 0xffe3ec },
  );
  return new Node(
    'level',
    {},
    background('wood'),
    wall,
    ...shelves,
    ...others.map((other) => other.cake),
    right,
  ).add(Level_DU_2, { cake: right, others });
}
