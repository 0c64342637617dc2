import { background, button, colours } from '../../framework/parts';
import { Guide } from '../../kit/guide';
import { freeRoom } from '../../kit/room';
import { task } from '../../shell/levels';
import { click, drawing, Node, type Point, type Prefab, sprite, stage, text } from '../../stage';
import { clock } from './clock';
import { fryingEgg } from './eggs';
import { Level_DU_JianJiDan } from './Level_DU_JianJiDan';
import { EGGS } from './pan';

const PAN = 410;
const STEEL = { rim: 0x6c5aa8, face: 0x4b3d7d, light: 0x5c4c93 };

/** Seen from above; its width is its diameter. */
function pan(place: Point): Node {
  const radius = PAN / 2;
  const middle = { x: 0, y: 0 };
  const handle = [
    { x: radius * 0.8, y: -radius * 0.55 },
    { x: radius * 1.75, y: -radius * 1.05 },
  ];
  const shade = { x: 0, y: -12 };
  return drawing(
    { name: 'pan', ...place, width: PAN, height: PAN },
    { circle: shade, radius, fill: colours.night, alpha: 0.22 },
    { line: handle, stroke: { color: 0xc9324f, width: 58 } },
    { line: handle, stroke: { color: 0xff7a5c, width: 38 } },
    { circle: middle, radius, fill: STEEL.rim },
    { circle: middle, radius: radius - 16, fill: STEEL.face },
    { circle: middle, radius: radius - 44, stroke: { color: STEEL.light, width: 6 } },
  );
}

/** What has to be known before the question makes sense. */
function facts(y: number): Node {
  const box = { x: -335, y: -48, width: 670, height: 96 };
  const lines = ['煎一个鸡蛋需要2分钟（每一面1分钟）', '平底锅一次能煎2个鸡蛋'];
  return drawing({ y }, { box, corner: 30, fill: 0xfffdf7, alpha: 0.92 }).append(
    ...lines.map((line, i) => text(line, { size: 32, color: colours.ink, y: 21 - 42 * i })),
  );
}

const kitchen: Prefab = () => {
  const { top, bottom } = freeRoom();
  const extra = stage.extraHeight / 4;
  const hot = pan({ x: -30, y: bottom + 520 + extra * 2 });
  const slots = [-82, 82].map((x) => ({ x: hot.x + x, y: hot.y + 16 }));
  const flip = (i: number) => click(Level_DU_JianJiDan, 'turnOver', String(i));
  const table = bottom + 200 + extra;
  const eggs = EGGS.map((_, i) => fryingEgg(i, { x: -285 + i * 112, y: table }, flip(i)));
  const dish = { x: 205, y: table - 10 };
  const plate = [-62, 0, 62].map((x, i) => ({ x: dish.x + x, y: dish.y + (i === 1 ? 30 : 6) }));
  const time = clock({ y: top - 190 - extra });
  const fry = button({
    name: 'btnFry',
    colour: 'orange',
    label: '煎蛋',
    y: bottom + 62,
    width: 280,
    height: 112,
    click: click(Level_DU_JianJiDan, 'OnBtnCooked'),
  });
  const given = { eggs, pan: hot, slots, plate, clock: time, fry };
  return new Node(
    'kitchen',
    { width: 750, height: stage.height },
    background('wood'),
    facts(top - 60),
    time,
    hot,
    sprite('things/plate', { ...dish, width: 270, height: 150 }),
    fry,
    ...eggs,
    task('怎么用3分钟煎3个鸡蛋？'),
  )
    .add(Level_DU_JianJiDan, given)
    .add(Guide, { way: [eggs[0].position, slots[0]] });
};

export const prefabs: Record<string, Prefab> = { Level_DU_JianJiDan: kitchen };
