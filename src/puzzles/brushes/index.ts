import { background, pressable } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { block } from '../../kit/block';
import { fromEach } from '../../kit/fromEach';
import { freeRoom } from '../../kit/room';
import { click, drawing, Node, type Prefab, type Shape, sprite } from '../../stage';
import { KAV_ChangeColor } from './KAV_ChangeColor';
import { colourMap } from './mapLook';
import { paints, square } from './paints';
import { pictures } from './pictures';
import { type Line, type Picture, SIZE } from './rules';

const CELL = 124;
const WALL = CELL * SIZE;
/** From the grip to the sleeve. */
const ROLLER = 160;

function framed(size: number, frame: number): Shape[] {
  const outer = size + 2 * frame;
  return [
    block(0, -8, outer, outer, 0xa3623f, 24),
    block(0, 0, outer, outer, 0xd98f5a, 24),
    block(0, 0, size + 8, size + 8, 0xfffaf0, 14),
  ];
}

/** Where the middle of a cell is, seen from the wall's. */
const spot = (i: number, cell: number) => ({
  x: ((i % SIZE) - (SIZE - 1) / 2) * cell,
  y: ((SIZE - 1) / 2 - Math.floor(i / SIZE)) * cell,
});

/** What the wall shall look like. */
function wish({ wanted }: Picture): Node {
  const cell = 50;
  const cells = [...wanted.replace(/\s/g, '')].flatMap((paint, i) =>
    paint === '.' ? [] : square(paint, cell - 2, spot(i, cell)),
  );
  return drawing({}, ...framed(cell * SIZE, 16), ...cells);
}

function brush(line: Line, paint: string, wall: { x: number; y: number }): [Node, Node] {
  const isRow = line < SIZE;
  const along = spot(isRow ? line * SIZE : line - SIZE, CELL);
  const away = WALL / 2 + ROLLER / 2 + 14;
  const roller = new Node(
    'roller',
    {},
    sprite('tricks/roller-handle'),
    sprite('tricks/roller-sleeve', { color: paints[paint].fill }),
    drawing({ x: -4, y: 48 }, { ...paints[paint].sign(18), alpha: 0.9 }),
  );
  const place = isRow
    ? { x: wall.x + away, y: wall.y + along.y, angle: 90 }
    : { x: wall.x + along.x, y: wall.y - away };
  const size = { width: CELL - 4, height: ROLLER };
  const button = pressable(
    {
      name: `brush${line}`,
      ...place,
      ...size,
      early: true,
      click: click(KAV_ChangeColor, 'brush', `${line}`),
    },
    roller,
  );
  return [button, roller];
}

function painting(picture: Picture): Node {
  const { bottom, top } = freeRoom();
  const middle = { x: -(ROLLER + 14) / 2, y: bottom + ROLLER + 24 + WALL / 2 };
  const cells = Array.from(
    { length: SIZE ** 2 },
    (_, i) =>
      new Node('cell', spot(i, CELL), drawing({}, block(0, 0, CELL - 6, CELL - 6, 0xf3e6cf, 16))),
  );
  const wall = new Node('wall', middle, ...cells);
  const brushes = [...picture.rows, ...picture.columns].map((paint, i) => brush(i, paint, middle));
  const floor = middle.y + WALL / 2 + 22;
  const scale = Math.min(1.5, (top - floor) / 262);
  const sample = Object.assign(wish(picture), { x: 135, y: (top + floor) / 2 + 4, scale });
  const customer = actor('girl', { x: -205, y: floor, height: Math.min(300, 200 * scale) });
  return new Node(
    'painting',
    {},
    background('wood'),
    customer,
    drawing(middle, ...framed(WALL, 14)),
    wall,
    sample,
    ...brushes.map(([button]) => button),
  ).add(KAV_ChangeColor, {
    picture,
    wall,
    cell: CELL,
    customer,
    rollers: brushes.map(([, roller]) => roller),
  });
}

export const prefabs: Record<string, Prefab> = {
  ...fromEach(pictures, (picture: Picture) => () => painting(picture)),
  Level_REM_ColorComplex: colourMap,
};
