import { button, colours, pressable } from '../../framework/parts';
import { face } from '../../kit/face';
import { fromEach } from '../../kit/fromEach';
import { freeRoom } from '../../kit/room';
import {
  click,
  drawing,
  Label,
  Node,
  type Prefab,
  type Shape,
  sprite,
  stage,
  text,
} from '../../stage';
import { CELL, cushion } from './cushion';
import { DeliverMode } from './DeliverMode';
import { deliverCommodity } from './deliverCommodity';
import { type GoodName, goods, orders } from './goods';
import { COLUMNS, ROWS } from './packing';
import { TepeScript } from './TepeScript';

const WALL = 14;
const WIDTH = COLUMNS * CELL;
const HEIGHT = ROWS * CELL;
/** How far the order's slip and the courier stand from the middle. */
const BESIDE = 304;

const around = (more: number, fill: number, lower = 0): Shape => ({
  box: {
    x: -WIDTH / 2 - more,
    y: -HEIGHT / 2 - more - lower,
    width: WIDTH + 2 * more,
    height: HEIGHT + 2 * more + lower,
  },
  corner: 20 + more,
  fill,
});

/** Cardboard with a place for each cell. */
function boxAt(y: number, cells: Node): Node {
  const places = Array.from({ length: COLUMNS * ROWS }, (_, cell) => ({
    box: {
      x: ((cell % COLUMNS) - COLUMNS / 2) * CELL + 4,
      y: (Math.floor(cell / COLUMNS) - ROWS / 2) * CELL + 4,
      width: CELL - 8,
      height: CELL - 8,
    },
    corner: 16,
    fill: 0xf6dcae,
  }));
  const walls = [around(WALL, 0xa5633d, 10), around(WALL, 0xd9985c), around(0, 0xe9c48c)];
  return new Node('BoxGather', { x: -8, y }, drawing({}, ...walls, ...places), cells);
}

/** It comes down when the order is complete, or is said to be. */
const lidOf = (y: number): Node =>
  new Node(
    'lid',
    { x: -8, y, active: false, order: 3000 },
    drawing({}, around(WALL + 4, 0xa5633d, 10), around(WALL + 4, 0xe0a569), {
      box: { x: -34, y: -HEIGHT / 2 - 18, width: 68, height: HEIGHT + 36 },
      fill: 0xffe3a1,
    }),
    face({ size: 110, look: 'happy', y: 20 }),
  );

/** The order, of which the row shows only the beginning. */
function slipFor(order: readonly GoodName[], y: number, ticks: readonly Node[]): Node {
  const pitch = Math.min(72, (HEIGHT - 10) / order.length);
  const height = order.length * pitch + 24;
  const paper = { x: -43, y: -height / 2, width: 86, height };
  const lines = order.map((name, i) => {
    const pose = goods[name].poses[0];
    const shown = cushion(goods[name], pose);
    const size = Math.max(
      ...pose.cells.split('/').map((row) => row.length),
      pose.cells.split('/').length,
    );
    shown.scale = (pitch - 10) / (size * CELL);
    return new Node('line', { y: height / 2 - 12 - pitch * (i + 0.5) }, shown, ticks[i]);
  });
  return new Node(
    'slip',
    { x: -BESIDE, y },
    drawing(
      {},
      { box: { ...paper, y: paper.y - 6 }, corner: 14, fill: colours.lavender },
      { box: paper, corner: 14, fill: 0xfffdf7 },
    ),
    ...lines,
  );
}

function level(order: readonly GoodName[]): Node {
  const { top } = freeRoom();
  const middle = top - 22 - WALL - HEIGHT / 2;
  const row = Math.min(-0.278 * stage.height, middle - HEIGHT / 2 - 330);
  const cells = drawing({ name: 'cells' });
  const lid = lidOf(middle);
  const box = boxAt(middle, cells);
  const ticks = order.map(() => sprite('ui/tick', { height: 34, x: 26, y: -12, active: false }));
  const things = order.map((good) => new Node(good, { order: 1 }).add(deliverCommodity, { good }));
  const count = text('', { size: 40, color: colours.ink });
  const counter = new Node(
    'counter',
    { x: BESIDE - 4, y: middle + HEIGHT / 2 - 24 },
    sprite('ui/pill', { width: 100, height: 64 }),
    count,
  );
  const courier = pressable(
    {
      name: 'BtnSelect',
      x: BESIDE - 4,
      y: middle - 130,
      width: 110,
      height: 210,
      click: click(DeliverMode, 'OnBtnSelectPeoPle'),
    },
    sprite('figures/worker', { height: 180, y: 14 }),
    text('配送人', {
      size: 28,
      y: -92,
      color: colours.white,
      outline: { color: colours.violet, width: 8 },
    }),
  );
  const complete = button({
    name: 'BtnComplet',
    colour: 'green',
    label: '完成',
    width: 240,
    height: 96,
    y: middle - HEIGHT / 2 - WALL - 78,
    click: click(DeliverMode, 'OnBtnComplet'),
  });
  const node = new Node('deliver', { width: stage.width, height: stage.height });
  const tape = drawing({ name: 'tape' });
  const roll = new Node(
    'TouchArea',
    { x: BESIDE - 4, y: middle + 100, width: 90, height: 100 },
    tape,
    drawing(
      {},
      // Its loose end.
      { box: { x: 0, y: -32, width: 46, height: 13 }, fill: 0xe8b45c },
      { box: { x: 0, y: -29, width: 46, height: 10 }, fill: 0xffe3a1 },
      { circle: { x: 0, y: 0 }, radius: 32, fill: 0xe8b45c },
      { circle: { x: 0, y: 3 }, radius: 29, fill: 0xffe3a1 },
      { circle: { x: 0, y: 2 }, radius: 19, fill: 0xd9a050 },
      { circle: { x: 0, y: 0 }, radius: 16, fill: 0xfffdf7 },
    ),
  ).add(TepeScript, { tape, level: node, length: 110 });
  return node
    .append(slipFor(order, middle, ticks), counter, roll, courier, complete, box, ...things, lid)
    .add(DeliverMode, {
      goods: things,
      box,
      cells,
      lid,
      counter: count.need(Label),
      courier,
      complete,
      ticks,
      row,
    });
}

export const prefabs: Record<string, Prefab> = fromEach(orders, (order) => () => level(order));
