import { colours } from '../../framework/parts';
import { joined } from '../../kit/board';
import { face } from '../../kit/face';
import { drawing, Node, type Point, type Shape, sprite } from '../../stage';
import type { Good, Pose } from './goods';

export const CELL = 92;
const INSET = 3;

/** The cells of a pose, by column and row from its upper left. */
export const cellsOf = ({ cells }: Pose): Point[] =>
  cells
    .split('/')
    .flatMap((row, y) => [...row].flatMap((sign, x) => (sign === ' ' ? [] : [{ x, y }])));

const signAt = ({ cells }: Pose, { x, y }: Point): string => cells.split('/')[y]?.[x] ?? ' ';

const headOf = ({ cells }: Pose): Point => {
  const rows = cells.split('/');
  const y = rows.findIndex((row) => row.includes('o'));
  return { x: rows[y].indexOf('o'), y };
};

/** How many columns and rows it takes. */
export const sizeOf = ({ cells }: Pose): Point => {
  const rows = cells.split('/');
  return { x: rows[0].length, y: rows.length };
};

function body(good: Good, pose: Pose, middleOf: (cell: Point) => Point): Shape[] {
  const shape = (inset: number, corner: number, fill: number, shift: Point = { x: 0, y: 0 }) =>
    joined(
      cellsOf(pose),
      (cell) => {
        const { x, y } = middleOf(cell);
        const size = CELL - 2 * inset;
        return { x: x - size / 2, y: y - size / 2, width: size, height: size };
      },
      { pitch: CELL, corner, fill },
    ).map((part) => ({ ...part, shift }));
  const shade = shadeOf(good.color);
  return [
    ...shape(INSET, 30, shade),
    ...shape(INSET + 3, 28, good.color, { x: 0, y: 3 }),
    ...cellsOf(pose).flatMap((cell) => ornament(good, middleOf(cell), signAt(pose, cell))),
    ...cellsOf(pose)
      .filter(({ x, y }) => signAt(pose, { x, y: y + 1 }) === ' ')
      .flatMap((cell) => feet(good, middleOf(cell))),
  ];
}

const shadeOf = (color: number): number =>
  [16, 8, 0].reduce((sum, shift) => {
    const part = (color >> shift) & 0xff;
    const night = (colours.ink >> shift) & 0xff;
    return sum + (Math.round(part * 0.72 + night * 0.28) << shift);
  }, 0);

/** Each cell has a belly, stripes, or what the good stands on. */
function ornament({ light, stripes, held }: Good, { x, y }: Point, sign: string): Shape[] {
  const line = (from: Point, to: Point, color: number, width: number): Shape => ({
    line: [from, to],
    stroke: { color, width },
    shift: { x, y },
  });
  if (sign === 'c' && held === 'stick')
    return [
      line({ x: 0, y: 2 }, { x: 0, y: -28 }, 0xc98a52, 20),
      line({ x: 0, y: 4 }, { x: 0, y: -26 }, 0xf3cf95, 13),
    ];
  if (sign === 'c')
    return [
      { box: { x: x - 34, y: y - 34, width: 68, height: 64 }, corner: 14, fill: 0xd98c3f },
      ...[-16, 16].flatMap((way) => [
        line({ x: way - 14, y: 24 }, { x: way + 14, y: -28 }, 0xffc47a, 5),
        line({ x: way + 14, y: 24 }, { x: way - 14, y: -28 }, 0xffc47a, 5),
      ]),
    ];
  if (sign === 'o') return [];
  if (stripes)
    return [-20, 0, 20].map((way) => line({ x: way - 5, y: 14 }, { x: way + 5, y: -12 }, light, 8));
  return [{ circle: { x, y: y - 2 }, radius: 24, fill: light, alpha: 0.7 }];
}

/** Two feet at the lower edge of whoever stands. */
const feet = ({ light, held }: Good, { x, y }: Point): Shape[] =>
  held
    ? []
    : [-20, 20].map((way) => ({
        box: { x: x + way - 13, y: y - 40, width: 26, height: 16 },
        corner: 8,
        fill: light,
      }));

/** A good in one of its poses, around its middle. */
export function cushion(good: Good, pose: Pose): Node {
  const { x: columns, y: rows } = sizeOf(pose);
  const middleOf = ({ x, y }: Point): Point => ({
    x: (x - (columns - 1) / 2) * CELL,
    y: ((rows - 1) / 2 - y) * CELL,
  });
  const node = new Node('cushion', {}, drawing({}, ...body(good, pose, middleOf)));
  const head = middleOf(headOf(pose));
  const isWide = cellsOf(pose).length === 4 && columns === 2 && rows === 2;
  const size = isWide ? 1.5 : 1;
  const place = isWide ? { x: 0, y: pose.headDown ? -18 : 14 } : head;
  if (pose.picture) {
    const side = Math.min(columns, rows) * CELL - 8;
    return node.append(sprite(pose.picture, { width: side, height: side }));
  }
  if (good.head) {
    const angle = pose.headDown ? 180 : 0;
    return node.append(sprite(good.head, { ...place, angle, height: 82 * size }));
  }
  const eyes = face({ size: 34, look: pose.asleep ? 'asleep' : 'happy' });
  eyes.position = { x: place.x, y: place.y + 8 };
  return node.append(eyes);
}
