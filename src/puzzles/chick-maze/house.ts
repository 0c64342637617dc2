import {
  cellsWith,
  type Grid,
  joined,
  lively,
  nextCell,
  placeOf,
  spotOf,
  walkableCells,
} from '../../kit/board';
import { fitted } from '../../kit/fitted';
import {
  type Box,
  between,
  type Direction,
  directions,
  drawing,
  minus,
  Node,
  type Point,
  plus,
  type Shape,
  sprite,
} from '../../stage';
import type { Maze } from './maze';

const WALL = 22;
/** The garden around the house, and its frame. */
export const GARDEN = 54;

const plants = ['things/bush', 'things/sunflower', 'things/tree', 'things/flower'] as const;

/** Where a wall between a cell and its neighbour begins and ends. */
function sideOf(grid: Grid, cell: number, way: Direction, pitch: number): Point[] {
  const { x, y } = directions[way];
  const middle = plus(placeOf(grid, cell, pitch), { x: (x * pitch) / 2, y: (-y * pitch) / 2 });
  const half = { x: (y * pitch) / 2, y: (x * pitch) / 2 };
  return [minus(middle, half), plus(middle, half)];
}

function wallsOf({ grid, walls }: Maze, pitch: number): Point[][] {
  const cells = new Set(walkableCells(grid));
  const outer = [...cells].flatMap((cell) =>
    (Object.keys(directions) as Direction[])
      .filter((way) => !cells.has(nextCell(grid, cell, way)))
      .map((way) => sideOf(grid, cell, way, pitch)),
  );
  const inner = [...walls].flatMap((pair) => {
    const [from, to] = pair.split(':').map(Number);
    const way = to === from + 1 ? 'right' : 'down';
    return from < to ? [sideOf(grid, from, way, pitch)] : [];
  });
  // Inner ones leave the corners to the doors beside them.
  return [...outer, ...inner.map(([a, b]) => [between(a, b, 0.06), between(a, b, 0.94)])];
}

/** Chequered boards, so that the cells can be counted. */
function floor(grid: Grid, pitch: number): Shape[] {
  return walkableCells(grid).flatMap((cell) => {
    const { x, y } = placeOf(grid, cell, pitch);
    const spot = spotOf(grid, cell);
    const dark = (spot.x + spot.y) % 2 === 1;
    const box = { x: x - pitch / 2, y: y - pitch / 2, width: pitch, height: pitch };
    const seams = [1, 2, 3].map((i): Shape => {
      const at = box.y + (i * pitch) / 4;
      const line = [
        { x: box.x + 3, y: at },
        { x: box.x + pitch - 3, y: at },
      ];
      return { line, stroke: { color: dark ? 0xf2c88f : 0xf8d7a6, width: 3 } };
    });
    return [{ box, fill: dark ? 0xfbd7a4 : 0xffe6bf }, ...seams];
  });
}

/** The only room with tiles, and with a mat that makes the toilet stand out. */
function bathroom(middle: Point, pitch: number): Shape[] {
  const tile = pitch / 4;
  const from = minus(middle, { x: pitch / 2, y: pitch / 2 });
  const tiles = Array.from({ length: 16 }, (_, i): Shape => {
    const [column, row] = [i % 4, Math.floor(i / 4)];
    const box = { x: from.x + column * tile, y: from.y + row * tile, width: tile, height: tile };
    return { box, fill: (column + row) % 2 ? 0x6cbcf0 : 0x93d3fa };
  });
  const mat = plus(from, { x: pitch * 0.12, y: pitch * 0.12 });
  const box = { ...mat, width: pitch * 0.76, height: pitch * 0.76 };
  return [...tiles, { box, corner: pitch * 0.2, fill: 0xffec94 }];
}

/** The house from above: floor, walls, toilet and the garden around it. */
export function house(maze: Maze, pitch: number): Node {
  const { grid, goal } = maze;
  const [width, height] = [grid.columns * pitch + GARDEN, grid.rows * pitch + GARDEN];
  const frame = sprite('ui/board', { width, height: height + 16, y: -8 });
  const cells = walkableCells(grid).map((cell) => spotOf(grid, cell));
  const around = ({ x, y }: Point): Box => {
    const middle = placeOf(grid, x + y * grid.columns, pitch);
    const side = pitch + WALL;
    return { x: middle.x - side / 2, y: middle.y - side / 2 - 10, width: side, height: side };
  };
  const shade = joined(cells, around, { pitch, corner: 14, fill: 0x5fae45 });
  const lines = wallsOf(maze, pitch);
  const strokes = (color: number, width: number, shift?: Point): Shape[] =>
    lines.map((line) => ({ line, stroke: { color, width }, shift }));
  const seat = lively('things/toilet')(pitch * 0.68);
  const garden = cellsWith(grid, '_').map((cell, i) => {
    const plant = fitted(plants[i % plants.length], pitch * 0.56);
    return Object.assign(plant, placeOf(grid, cell, pitch));
  });
  return new Node(
    'house',
    { width, height },
    frame,
    ...garden,
    drawing({}, ...shade, ...floor(grid, pitch), ...bathroom(placeOf(grid, goal, pitch), pitch)),
    drawing(
      { name: 'walls', order: 1 },
      ...strokes(0x8f80b5, WALL, { x: 0, y: -5 }),
      ...strokes(0xb9abd9, WALL),
      ...strokes(0xe6dcf8, 6, { x: -2, y: 4 }),
    ),
    Object.assign(seat, placeOf(grid, goal, pitch), { name: 'goal' }),
  );
}
