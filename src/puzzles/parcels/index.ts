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
import { CELL, sizeOf } from './cushion';
import { DeliverMode } from './DeliverMode';
import { deliverCommodity } from './deliverCommodity';
import { type GoodName, goods, type Order, orders } from './goods';
import { COLUMNS } from './packing';
import { TepeScript } from './TepeScript';

const WALL = 14;
const WIDTH = COLUMNS * CELL;
const BOX_X = -112;
/** The middle of all that stands beside the box. */
const BESIDE = 252;
/** What is free around those who wait. */
const GAP = 16;

/** What waits in the two rows is no larger than this. */
const SMALL = 0.75;

const around = (height: number, more: number, fill: number, lower = 0): Shape => ({
  box: {
    x: -WIDTH / 2 - more,
    y: -height / 2 - more - lower,
    width: WIDTH + 2 * more,
    height: height + 2 * more + lower,
  },
  corner: 20 + more,
  fill,
});

/** Cardboard with a place for each cell. */
function boxAt(y: number, rows: number, cells: Node): Node {
  const places = Array.from({ length: COLUMNS * rows }, (_, cell) => ({
    box: {
      x: ((cell % COLUMNS) - COLUMNS / 2) * CELL + 4,
      y: (Math.floor(cell / COLUMNS) - rows / 2) * CELL + 4,
      width: CELL - 8,
      height: CELL - 8,
    },
    corner: 16,
    fill: 0xf6dcae,
  }));
  const height = rows * CELL;
  const walls = [
    around(height, WALL, 0xa5633d, 10),
    around(height, WALL, 0xd9985c),
    around(height, 0, 0xe9c48c),
  ];
  return new Node('BoxGather', { x: BOX_X, y }, drawing({}, ...walls, ...places), cells);
}

/** It comes down when the order is complete, or is said to be. */
const lidOf = (y: number, height: number): Node =>
  new Node(
    'lid',
    { x: BOX_X, y, active: false, order: 3000 },
    drawing({}, around(height, WALL + 4, 0xa5633d, 10), around(height, WALL + 4, 0xe0a569), {
      box: { x: -34, y: -height / 2 - 18, width: 68, height: height + 36 },
      fill: 0xffe3a1,
    }),
    face({ size: 110, look: 'happy', y: 20 }),
  );

/** How many cells high the highest of them can get. */
const heightOf = (names: readonly GoodName[]): number =>
  Math.max(...names.flatMap((name) => goods[name].poses.map((pose) => sizeOf(pose).y)));

/** All that is ordered waits in two rows between two heights, as large as there is room for it. */
function waiting(order: readonly GoodName[], top: number, bottom: number): Node[] {
  const half = Math.ceil(order.length / 2);
  const halves = [order.slice(0, half), order.slice(half)];
  const [upper, lower] = halves.map((row) => heightOf(row) * CELL);
  const small = Math.min(SMALL, (top - bottom - 3 * GAP) / (upper + lower));
  const gap = (top - bottom - small * (upper + lower)) / 3;
  const rows = [top - gap - (small * upper) / 2, bottom + gap + (small * lower) / 2];
  return halves.flatMap((row, i) =>
    row.map((good) =>
      new Node(good, { order: 1 }).add(deliverCommodity, { good, row: rows[i], small }),
    ),
  );
}

function level(order: Order): Node {
  const { top, bottom } = freeRoom();
  const height = order.rows * CELL;
  const middle = top - 22 - WALL - height / 2;
  const upper = middle + height / 2 - 24;
  const cells = drawing({ name: 'cells' });
  const lid = lidOf(middle, height);
  const box = boxAt(middle, order.rows, cells);
  const things = waiting(order.goods, middle - height / 2 - WALL, bottom);
  const count = text('', { size: 40, color: colours.ink });
  const counter = new Node(
    'counter',
    { x: BESIDE - 46, y: upper },
    sprite('ui/pill', { width: 100, height: 64 }),
    count,
  );
  const courier = pressable(
    {
      name: 'BtnSelect',
      x: BESIDE,
      y: middle + 18,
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
    width: 200,
    height: 96,
    x: BESIDE,
    y: middle - height / 2 + 40,
    click: click(DeliverMode, 'OnBtnComplet'),
  });
  const node = new Node('deliver', { width: stage.width, height: stage.height });
  const tape = drawing({ name: 'tape' });
  const roll = new Node(
    'TouchArea',
    { x: BESIDE + 50, y: upper, width: 90, height: 100 },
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
  return node.append(counter, roll, courier, complete, box, ...things, lid).add(DeliverMode, {
    goods: things,
    box,
    cells,
    lid,
    counter: count.need(Label),
    courier,
    complete,
    rows: order.rows,
  });
}

export const prefabs: Record<string, Prefab> = fromEach(orders, (order) => () => level(order));
