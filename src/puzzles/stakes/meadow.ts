import { cellsWith, type Grid, joined, nextCell, placeOf, spotOf } from '../../kit/board';
import { orderAt } from '../../kit/units';
import {
  type Box,
  Component,
  cellPlace,
  drawing,
  Node,
  type PictureName,
  type Point,
  type Shape,
  sprite,
} from '../../stage';
import type { Look } from './looks';

/** Always the same for the same cell, so that a board looks the same each time: 0 to 1. */
const whim = (cell: number, what: number): number => {
  const wave = Math.sin(cell * 127.1 + what * 311.7) * 43758.5453;
  return wave - Math.floor(wave);
};

/** Where those stand who are on a cell: their feet. */
export function footOn(grid: Grid, cell: number, pitch: number): Point {
  const { x, y } = placeOf(grid, cell, pitch);
  return { x, y: y - pitch * 0.4 };
}

function lawn(grid: Grid, pitch: number, [light, dark]: Look['lawn']): Shape[] {
  const half = pitch / 2;
  return grid.signs.map((_, cell) => {
    const { x, y } = placeOf(grid, cell, pitch);
    const spot = spotOf(grid, cell);
    const isDark = (spot.x + spot.y) % 2 === 1;
    const box = { x: x - half, y: y - half, width: pitch, height: pitch };
    return { box, fill: isDark ? dark : light };
  });
}

/** Things are sown by the area, so that small cells don't bristle with them. */
const sown = (grid: Grid, sign: string, pitch: number, what: number, density: number): number[] =>
  cellsWith(grid, sign).filter((cell) => whim(cell, what) < density * (pitch / 55) ** 2);

/** Soft blades here and there. */
const tufts = (grid: Grid, pitch: number, color: number): Shape[] =>
  sown(grid, '.', pitch, 1, 0.14).flatMap((cell) => {
    const { x, y } = placeOf(grid, cell, pitch);
    const foot = { x: x + (whim(cell, 2) - 0.5) * pitch * 0.5, y: y - pitch * 0.2 };
    return [-7, 0, 7].map((lean) => ({
      line: [foot, { x: foot.x + lean, y: foot.y + 13 - Math.abs(lean) / 2 }],
      stroke: { color, width: 4 },
    }));
  });

/**
 * All cells with these signs as one soft shape, grown on all sides and lifted. What touches the edge
 * of the board goes on beyond it.
 */
function patch(
  { columns, rows, signs }: Grid,
  own: readonly string[],
  pitch: number,
  { fill, grow, lift = 0 }: { fill: number; grow: number; lift?: number },
): Shape[] {
  const inside = (value: number, count: number) => Math.min(count - 1, Math.max(0, value));
  const cells = Array.from({ length: (columns + 2) * (rows + 2) }, (_, i) => ({
    x: (i % (columns + 2)) - 1,
    y: Math.floor(i / (columns + 2)) - 1,
  })).filter(({ x, y }) => own.includes(signs[inside(x, columns) + inside(y, rows) * columns]));
  const size = pitch + 2 * grow;
  const boxOf = (cell: Point) => {
    const { x, y } = cellPlace(cell.x, cell.y, { columns, rows, width: pitch });
    return { x: x - size / 2, y: y - size / 2 + lift, width: size, height: size };
  };
  return joined(cells, boxOf, { pitch, corner: pitch * 0.42, fill });
}

const WATER = ['~', '=', 'B'];

function water(grid: Grid, pitch: number, [shore, side, face]: Look['water']): Shape[] {
  return [
    ...patch(grid, WATER, pitch, { fill: shore, grow: 3 }),
    ...patch(grid, WATER, pitch, { fill: side, grow: -3 }),
    ...patch(grid, WATER, pitch, { fill: face, grow: -3, lift: -7 }),
  ];
}

/** Its waves drift. */
export class riverNode extends Component {
  override onEnable(): void {
    this.node.tween().to(1.8, { x: 7 }, 'sineInOut').to(1.8, { x: -7 }, 'sineInOut').forever();
  }
}

function waves(grid: Grid, pitch: number, [, , , color]: Look['water']): Node {
  const shapes = sown(grid, '~', pitch, 3, 0.3).map((cell) => {
    const { x, y } = placeOf(grid, cell, pitch);
    const line = [-12, -6, 0, 6, 12].map((dx, i) => ({ x: x + dx, y: y - 4 + (i % 2) * 5 }));
    return { line, stroke: { color, width: 4 } };
  });
  return drawing({ name: 'river' }, ...shapes).add(riverNode);
}

/** Planks across the way; rails on both sides. */
function bridges(grid: Grid, pitch: number): Shape[] {
  const isWet = (cell: number) => WATER.includes(grid.signs[cell]);
  return cellsWith(grid, '=').flatMap((cell) => {
    const { x, y } = placeOf(grid, cell, pitch);
    // The water goes on beside the bridge, not where it leads.
    const isUpright = !isWet(nextCell(grid, cell, 'up')) || !isWet(nextCell(grid, cell, 'down'));
    const box = (along: number, across: number, length: number, width: number): Box =>
      isUpright
        ? { x: x + across, y: y + along, width, height: length }
        : { x: x + along, y: y + across, width: length, height: width };
    const half = pitch / 2;
    const planks = [0, 1, 2, 3].map((i) => ({
      box: box((i / 4) * pitch - half + 1.5, 5 - half, pitch / 4 - 3, pitch - 10),
      corner: 4,
      fill: i % 2 ? 0xe6b887 : 0xdda972,
    }));
    const base = { box: box(-half, 3 - half, pitch, pitch - 6), fill: 0xa5633a };
    return [base, ...planks];
  });
}

/** A leaf or a straw, twice on each cell. */
const flecks = (grid: Grid, pitch: number, shapeAt: (at: Point, whim: number) => Shape): Shape[] =>
  cellsWith(grid, '#').flatMap((cell) =>
    [0, 1].map((i) => {
      const { x, y } = placeOf(grid, cell, pitch);
      const aside = (what: number) => (whim(cell, what + i) - 0.5) * pitch * 0.7;
      return shapeAt({ x: x + aside(4), y: y + 9 + aside(6) }, whim(cell, 8 + i));
    }),
  );

function hedges(grid: Grid, pitch: number, { hedge, leaves, straws }: Look): Shape[] {
  const [shadow, side, top] = hedge;
  return [
    ...patch(grid, ['#'], pitch, { fill: shadow, grow: 1, lift: -7 }),
    ...patch(grid, ['#'], pitch, { fill: side, grow: -3 }),
    ...patch(grid, ['#'], pitch, { fill: top, grow: -4, lift: 9 }),
    ...flecks(grid, pitch, (at, whim) =>
      straws
        ? {
            line: [at, { x: at.x + 12, y: at.y + 10 * whim - 5 }],
            stroke: { color: straws, width: 4 },
          }
        : { circle: at, radius: pitch * (0.1 + 0.08 * whim), fill: leaves },
    ),
  ];
}

const FRAME = 16;

/** The ground of a board with all that grows there; units go onto the node itself. */
export function meadow(grid: Grid, pitch: number, look: Look): Node {
  const width = grid.columns * pitch;
  const height = grid.rows * pitch;
  const hole = {
    box: { x: -width / 2, y: -height / 2, width, height },
    corner: 22,
    fill: 0xffffff,
  };
  const ground = [
    drawing(
      {},
      ...lawn(grid, pitch, look.lawn),
      ...(look.grass ? tufts(grid, pitch, look.grass) : []),
      ...water(grid, pitch, look.water),
    ),
    waves(grid, pitch, look.water),
    drawing({}, ...bridges(grid, pitch), ...hedges(grid, pitch, look)),
  ];
  const window = drawing({ name: 'ground', width, height, clip: true }, hole).append(...ground);
  const frame = sprite('ui/board', {
    width: width + 2 * FRAME,
    height: height + 2 * FRAME + 12,
    y: -6,
  });
  const standing = (sign: string, pictureOf: (cell: number) => PictureName, share: number) =>
    cellsWith(grid, sign).map((cell) => {
      const { x, y } = footOn(grid, cell, pitch);
      const height = pitch * share * (0.92 + 0.16 * whim(cell, 11));
      return sprite(pictureOf(cell), { x, y, height, anchorY: 0, order: orderAt(y) });
    });
  const { trees, rock } = look;
  const treeOf = (cell: number) => trees[Math.floor(whim(cell, 10) * trees.length)];
  return new Node(
    'GameArea',
    { width: width + 2 * FRAME, height: height + 2 * FRAME },
    frame,
    window,
    ...standing('Y', treeOf, 1.7),
    ...standing('o', () => rock, 0.95),
  );
}
