import { pressable } from '../../framework/parts';
import { bubble } from '../../kit/bubble';
import {
  click,
  drawing,
  Node,
  Overlap,
  type PictureName,
  type Prefab,
  placeInGrid,
  sprite,
  text,
} from '../../stage';
import { ColaBottle } from './ColaBottle';
import { Level_PIM_9 } from './Level_PIM_9';
import { Level_PIM_Cola } from './Level_PIM_Cola';
import { Level_PIM_FakeMan } from './Level_PIM_FakeMan';
import { Level_PIM_Water } from './Level_PIM_Water';
import { Level_PIM_Xigua } from './Level_PIM_Xigua';

function colaBottle(x: number): Node {
  const body = { x: -60, y: -150, width: 120, height: 230 };
  const glass = drawing(
    {},
    { box: { x: -24, y: 60, width: 48, height: 90 }, fill: 0x8a4a2c },
    { box: body, corner: 34, fill: 0x8a4a2c },
    { box: { ...body, y: -90, height: 90 }, fill: 0xf0446a },
  ).append(text('可乐', { size: 40, color: 0xffffff, y: -46 }));
  const lid = drawing(
    { name: 'Lid', y: 158, width: 110, height: 90 },
    { box: { x: -34, y: -20, width: 68, height: 40 }, corner: 10, fill: 0xffd04a },
  );
  const over = sprite('things/drop', { name: 'Over', y: 250, height: 190, active: false });
  const block = sprite('things/snail', { name: 'Block', height: 90, active: false });
  return new Node('cola', { x, width: 170, height: 360 }, glass, lid, over, block).add(ColaBottle, {
    block,
    over,
    lid,
  });
}

function statues(): Node {
  const row = (name: string, make: (x: number) => Node) =>
    new Node(name, {}, ...[-240, 0, 240].map(make));
  const manRoot = row('ManRoot', (x) =>
    sprite('figures/old-man', { x, y: 150, height: 300, color: 0xf0c060 }),
  );
  const boxRoot = row('boxes', (x) => sprite('things/treasure', { x, y: -80, height: 120 }));
  const coins = new Node(
    'coins',
    { y: -380, width: 240, height: 160 },
    sprite('things/money-bag', { height: 150 }),
  );
  const talkFrame = Object.assign(bubble('谢谢老板！', { width: 260, height: 90 }), { y: 360 });
  return new Node('level', {}, manRoot, boxRoot, coins, talkFrame).add(Level_PIM_FakeMan, {
    correctIndex: 1,
    talkFrame,
    boxRoot,
    manRoot,
    coins,
  });
}

function cups(): Node {
  const sides = [-170, 170];
  const raised = [1.9, 1.3];
  const level = [110, 160];
  const cupRoot = new Node(
    'cups',
    {},
    ...sides.map((x) => sprite('things/glass', { x, height: 340 })),
  );
  const waterRoot = new Node(
    'water',
    {},
    ...sides.map((x, i) =>
      drawing(
        { x, y: -150, scaleY: raised[i] },
        { box: { x: -88, y: 0, width: 176, height: level[i] }, fill: 0x5fc3f5, alpha: 0.8 },
      ),
    ),
  );
  const sunk: PictureName[] = ['things/rock', 'things/marble'];
  const itemRoot = new Node(
    'items',
    {},
    ...sunk.map((picture, i) =>
      sprite(picture, { x: sides[i], y: -90, height: 110 - 40 * i }).add(Overlap, {
        shape: { box: { width: 60, height: 60 } },
        tag: i,
      }),
    ),
  );
  return new Node('level', {}, waterRoot, itemRoot, cupRoot)
    .add(Overlap, { shape: { box: { width: 700, height: 200 }, at: { x: 0, y: -80 } }, tag: -1 })
    .add(Level_PIM_Water, { cupRoot, itemRoot, waterRoot, correct: 1 });
}

function melons(): Node {
  const melon = (name: string, x: number) =>
    sprite('things/watermelon', { name, x, y: 60, height: 280 });
  const below = [
    sprite('things/caterpillar', { x: -170, y: 40, height: 90 }),
    sprite('things/star', { x: 170, y: 40, height: 90 }),
  ];
  const allRoot = new Node('melons', {}, melon('Error', -170), melon('Correct', 170));
  return new Node('level', {}, ...below, allRoot).add(Level_PIM_Xigua, { allRoot });
}

function oddOneOut(): Node {
  const blocks = Array.from({ length: 9 }, (_, i) =>
    pressable(
      {
        name: `block${i}`,
        width: 200,
        height: 200,
        click: click(Level_PIM_9, 'OnClickBlock', i === 5 ? '1' : '0'),
      },
      sprite(i === 5 ? 'figures/sheep-sad' : 'figures/sheep', { height: 180 }),
    ),
  );
  const grid = new Node('grid', {}, ...blocks);
  placeInGrid(blocks, 3, 220, 240);
  return new Node('level', {}, grid).add(Level_PIM_9);
}

export const prefabs: Record<string, Prefab> = {
  Level_PIM_Cola: () => {
    const colaRoot = new Node('colas', { y: -60 }, ...[-230, 0, 230].map(colaBottle));
    return new Node('level', {}, colaRoot).add(Level_PIM_Cola, { colaRoot });
  },
  Level_PIM_FakeMan: statues,
  Level_PIM_Water: cups,
  Level_PIM_Xigua: melons,
  Level_PIM_Choice1: oddOneOut,
};
