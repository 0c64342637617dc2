import { background, colours } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type PictureName, type Shape, sprite, stage, turned } from '../../stage';
import { Level_DU_2, type Topping } from './Level_DU_2';

interface Red extends Topping {
  picture: PictureName;
  /** On its head, as a strawberry lies on a cake. */
  turned?: boolean;
  /** It is full of them. */
  pins?: boolean;
}

const reds: Red[] = [
  { picture: 'things/tomato', words: '我是番茄！', exit: 'rolls', turned: true },
  { picture: 'tricks/ladybird', words: '拜拜！', exit: 'flies' },
  { picture: 'things/apple', words: '我是苹果！', exit: 'rolls', turned: true },
  { picture: 'things/chilli', words: '小心，辣！', exit: 'hops', turned: true },
  { picture: 'things/strawberry', words: '扎手！', exit: 'hops', turned: true, pins: true },
  { picture: 'things/cherries', words: '我们是樱桃！', exit: 'hops', turned: true },
  { picture: 'things/mushroom', words: '别吃我！', exit: 'hops' },
  { picture: 'things/heart', words: '爱你哟！', exit: 'flies', turned: true },
  { picture: 'things/rose', words: '送给你！', exit: 'hops' },
  { picture: 'things/balloon', words: '飞走啦！', exit: 'flies' },
  { picture: 'things/lipstick', words: '这可不能吃！', exit: 'hops' },
];

/** They stick in something, so that only their heads are seen around it. */
const pins = (): Node =>
  drawing(
    { name: 'pins', scale: 0.36 },
    ...[-88, -52, -18, 18, 52, 88].flatMap((angle, i): Shape[] => {
      const [from, to] = [0, 78].map((far) => turned({ x: 0, y: -far }, angle));
      const fill = [colours.green, 0xffd04a, 0x3590f4][i % 3];
      return [
        { line: [from, to], stroke: { color: 0xbfa9de, width: 5 } },
        { circle: to, radius: 9, fill },
      ];
    }),
  );

const COLUMNS = 3;
/** So deep the strawberry has sunk into the cream. */
const SUNK = 30;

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
  const others = reds.map(({ picture, turned, pins: hasPins, ...topping }, i) => {
    const red = new Node(
      'red',
      { angle: turned ? 180 : 0 },
      ...(hasPins ? [pins()] : []),
      sprite(picture, { height: 74 }),
    );
    return { cake: cake(i, red), red, topping };
  });
  const strawberry = sprite('things/strawberry', { height: 74, angle: 180 });
  const right = cake(reds.length, strawberry);
  strawberry.y -= SUNK;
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
  ).add(Level_DU_2, { cake: right, strawberry, others });
}
