import { beckon, colours } from '../../framework/parts';
import { drawing, type Node, type Point, type Shape } from '../../stage';
import { SIDE } from './beams';

/** Of a cell, in the board's own space, whose origin is the lower left corner. */
export const CELL = 115;
export const BOARD = SIDE * CELL;
export const FRAME = 26;
const OUTER = BOARD + 2 * FRAME;

/** The row that leads to the exit, from below. */
export const RED_ROW = 3;

/** The middle of a cell. */
export const middleOf = (cell: number): number => (cell + 0.5) * CELL;

export const middleIn = (column: number, row: number): Point => ({
  x: middleOf(column),
  y: middleOf(row),
});

/** The cell whose middle is at a place, or a fraction between two. */
export const cellAt = (place: number): number => place / CELL - 0.5;

const WOOD = 0xb8733f;
const DARK = 0x7a4230;
const FLOOR = 0xfdebd0;
const HOLLOW = 0xf5dab4;
const PATH = 0xfff6e0;

const square = (x: number, y: number, width: number, height = width) => ({ x, y, width, height });

/** Points to the way out. */
const arrow = (place: Point): Node => {
  const line = [
    { x: -11, y: 22 },
    { x: 11, y: 0 },
    { x: -11, y: -22 },
  ];
  return beckon(drawing(place, { line, stroke: { color: colours.orange, width: 13 } }));
};

/** The floor with its frame, open on the right, and on the left where the red beam may go there. */
export function tray(isOpenOnTheLeft: boolean): Node {
  const cells = Array.from({ length: SIDE * SIDE }, (_, cell): Shape => {
    const [column, row] = [cell % SIDE, Math.floor(cell / SIDE)];
    const box = square(column * CELL + 6, row * CELL + 6, CELL - 12);
    return { box, corner: 22, fill: row === RED_ROW ? PATH : HOLLOW };
  });
  const y = RED_ROW * CELL;
  const gap = (x: number): Shape[] => [
    { box: square(x, y - 8, FRAME + 2, CELL + 16), fill: DARK },
    { box: square(x, y - 4, FRAME + 2, CELL + 8), fill: PATH },
  ];
  const floor = drawing(
    { name: 'tray' },
    { box: square(-FRAME, -FRAME - 12, OUTER), corner: 46, fill: DARK },
    { box: square(-FRAME, -FRAME, OUTER), corner: 46, fill: WOOD },
    { box: square(-6, -6, BOARD + 12), corner: 26, fill: DARK },
    { box: square(-6, -6, BOARD + 12, BOARD + 6), corner: 26, fill: FLOOR },
    ...cells,
    ...gap(BOARD),
    ...(isOpenOnTheLeft ? gap(-FRAME - 2) : []),
  );
  return floor.append(arrow({ x: BOARD + 4, y: y + CELL / 2 }));
}
