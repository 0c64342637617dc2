import { cellPlace, clamp, type Point, type Shape } from '../../stage';
import { cellIn, joined } from '../board';
import type { Field } from './field';

/**
 * All cells with these signs as one soft shape, grown on all sides and lifted. What touches the edge
 * of the board goes on beyond it.
 */
export function patch(
  { grid, pitch }: Field,
  signs: readonly string[],
  { fill, grow, lift = 0 }: { fill: number; grow: number; lift?: number },
): Shape[] {
  const { columns, rows } = grid;
  const cells: Point[] = [];
  for (let y = -1; y <= rows; y++)
    for (let x = -1; x <= columns; x++) {
      const nearest = cellIn(grid, { x: clamp(x, 0, columns - 1), y: clamp(y, 0, rows - 1) });
      if (signs.includes(grid.signs[nearest])) cells.push({ x, y });
    }
  const size = pitch + 2 * grow;
  const boxOf = (cell: Point) => {
    const { x, y } = cellPlace(cell.x, cell.y, { columns, rows, width: pitch });
    return { x: x - size / 2, y: y - size / 2 + lift, width: size, height: size };
  };
  return joined(cells, boxOf, { pitch, corner: pitch * 0.42, fill });
}
