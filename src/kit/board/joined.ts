import type { Box, Point, Shape } from '../../stage';

/**
 * One soft shape for many cells, given by column and row: a rounded box for each, and what closes
 * the gaps between neighbours.
 */
export function joined(
  cells: readonly Point[],
  boxOf: (cell: Point) => Box,
  { pitch, corner, fill }: { pitch: number; corner: number; fill: number },
): Shape[] {
  const all = new Set(cells.map(({ x, y }) => `${x} ${y}`));
  const has = (x: number, y: number) => all.has(`${x} ${y}`);
  const half = pitch / 2;
  return cells.flatMap((cell) => {
    const { x, y } = cell;
    const own = boxOf(cell);
    const shapes: Shape[] = [{ box: own, corner: Math.min(corner, own.height / 2), fill }];
    const right = has(x + 1, y);
    const below = has(x, y + 1);
    if (right) shapes.push({ box: { ...own, x: own.x + half }, fill });
    if (below) shapes.push({ box: { ...own, y: own.y - half }, fill });
    if (right && below && has(x + 1, y + 1))
      shapes.push({ box: { ...own, x: own.x + half, y: own.y - half }, fill });
    return shapes;
  });
}
