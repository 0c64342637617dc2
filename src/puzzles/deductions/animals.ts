/*
 * Builds the scene in which five animals are sorted: numbered stumps on a hill, the animals below
 * them, the task and a button to confirm. `animalRow` spreads both rows over the free room and
 * gives the same nodes to `KAV_AnimalSort`, whose `CheckWin` the button calls.
 */
import { background, button, colours } from '../../framework/parts';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { task } from '../../shell/levels';
import { click, drawing, Node, type PictureName, sprite, text } from '../../stage';
import { KAV_AnimalSort } from './KAV_AnimalSort';

const PITCH = 138;

/**
 * The name is written on the sign and is also the node's name, by which the row is judged. It has
 * to be the one character that the rules in `neighbours` use.
 */
const cast: readonly [name: string, picture: PictureName][] = [
  ['牛', 'figures/cow'],
  ['鸡', 'things/hen'],
  ['狗', 'figures/dog'],
  ['羊', 'figures/sheep'],
  ['鸭', 'things/duck'],
];

function animal([name, picture]: (typeof cast)[number], x: number, y: number): Node {
  const shown = sprite(picture, {
    name: 'picture',
    height: picture.startsWith('figures') ? 168 : 132,
  });
  const sign = text(name, {
    size: 40,
    y: -104,
    color: colours.white,
    outline: { color: colours.violet, width: 9 },
  });
  return new Node(name, { x, y, width: 120, height: 180 }, shown, sign);
}

function place(i: number, y: number): Node {
  const number = text(String(i + 1), { size: 40, color: colours.ink, y: -112 });
  const stump = drawing(
    { opacity: 170 },
    block(0, -98, 124, 84, 0xb9743f, 20),
    block(0, -70, 124, 40, 0xffd79a, 20),
  );
  const size = { width: 124, height: 190 };
  // The middle place, i = 2, stands at 0, and the outer ones at -276 and 276.
  return new Node(String(i + 1), { x: (i - 2) * PITCH, y, ...size }, stump, number);
}

export function animalRow(): Node {
  const { bottom, top } = freeRoom();
  const floor = bottom + 130;
  // If the free room goes from -500 to 500, the floor is at -370 and the room is 810. The places
  // then stand at 164.6, and the animals at -191.8, every second one 30 higher.
  const room = top - 60 - floor;
  const places = [0, 1, 2, 3, 4].map((i) => place(i, floor + room * 0.66));
  const animals = cast.map((one, i) =>
    animal(one, (i - 2) * PITCH, floor + room * 0.22 + (i % 2) * 30),
  );
  const meadow = new Node('meadow', { width: 750, height: 1800 }, ...places, ...animals);
  const crest = places[0].y + 20;
  // A circle's middle lies one radius below the crest, so its top just reaches it. The second lies
  // 14 lower and leaves a rim of the first.
  const hill = drawing(
    {},
    { circle: { x: 0, y: crest - 1400 }, radius: 1400, fill: 0xc3ea8d },
    { circle: { x: 0, y: crest - 1414 }, radius: 1400, fill: 0xb2e07a },
  );
  return new Node(
    'animals',
    {},
    background('meadow'),
    hill,
    task(
      '牛在羊的右边，鸡和鸭不在狗的旁边，鸭和鸡不在牛的旁边，鸡和狗不在羊的旁边，他们的顺序是怎么样的呢？',
    ),
    meadow,
    button({
      name: 'confirm',
      colour: 'green',
      label: '确定',
      size: 56,
      y: bottom + 62,
      width: 300,
      height: 116,
      click: click(KAV_AnimalSort, 'CheckWin'),
    }),
  ).add(KAV_AnimalSort, { meadow, animals, places });
}
