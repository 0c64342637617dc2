import { background, button, colours } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { click, drawing, Node, placeInGrid, placeInRow, sprite, text } from '../../stage';
import { Level_PIM_8 } from './Level_PIM_8';
import { Level_PIM_PhonePower } from './Level_PIM_PhonePower';

export function flatPhone(): Node {
  const { top } = freeRoom();
  const place = { x: -240, y: top - 50 };
  const bar = sprite('ui/pill', { ...place, x: -190, width: 230 }).append(
    text('99', { size: 34, color: colours.ink, x: 40, y: 2 }),
  );
  const powerIcon = sprite('things/lightning', {
    ...place,
    name: 'powerIcon',
    height: 100,
    opacity: 0,
  });
  const size = { width: 330, height: 620 };
  const body = { x: -size.width / 2, y: -size.height / 2, ...size };
  const phone = drawing(
    {},
    { box: { ...body, y: body.y - 10 }, corner: 54, fill: colours.night },
    { box: body, corner: 54, fill: 0x8f74ea },
    { box: { x: -145, y: -270, width: 290, height: 540 }, corner: 36, fill: 0x3a2a66 },
  );
  const phonePower = sprite('things/battery', { name: 'phonePower', height: 220, opacity: 0 });
  return new Node(
    'level',
    {},
    phone,
    sprite('things/battery-empty', { height: 220 }),
    phonePower,
    bar,
    powerIcon,
  ).add(Level_PIM_PhonePower, { bar, powerIcon, phonePower });
}

/** The code counts what lies above the keys. */
export function fruitCode(): Node {
  const { top, bottom } = freeRoom();
  const fruits = (['things/apple', 'things/banana', 'things/orange'] as const).flatMap(
    (picture, i) => Array.from({ length: [3, 1, 4][i] }, () => sprite(picture, { height: 78 })),
  );
  const shelf = new Node('fruits', { y: top - 60 }, ...fruits);
  placeInRow(fruits, 6);
  const y = top - 190;
  const serectDisplay = text('', { size: 80, color: colours.ink, y });
  const key = (label: string) =>
    button({
      name: `key${label}`,
      label,
      colour: 'violet',
      width: 150,
      size: 54,
      click: click(Level_PIM_8, 'OnKeyDown', label),
    });
  const keys = [...'1234567890'].map(key);
  const control = (
    label: string,
    colour: 'white' | 'green',
    method: 'OnResetBtn' | 'OnConfirmBtn',
  ) => button({ name: method, label, colour, width: 170, click: click(Level_PIM_8, method) });
  const KeyRoot = new Node(
    'KeyRoot',
    { y: (y - 80 + bottom) / 2 },
    ...keys,
    control('清除', 'white', 'OnResetBtn'),
    control('确定', 'green', 'OnConfirmBtn'),
  );
  placeInGrid(KeyRoot.children, 3, 186, 130);
  return new Node(
    'level',
    {},
    background('paper'),
    shelf,
    sprite('ui/card', { y, width: 420, height: 120 }),
    serectDisplay,
    KeyRoot,
  ).add(Level_PIM_8, { correctAnswer: '314', serectDisplay });
}
