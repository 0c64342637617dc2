import { acrossFrom, type Grid, nextTo, placeOf } from '../../kit/board';
import type { Point } from '../../stage';

/** Strokes of a finger that set stakes on all these cells and on no others. */
export function strokesOver(grid: Grid, fence: readonly number[], pitch: number): Point[][] {
  const open = new Set(fence);
  const touching = (cell: number) =>
    [...nextTo(grid, cell), ...acrossFrom(grid, cell)].filter((other) => open.has(other));
  const strokes: Point[][] = [];
  while (open.size > 0) {
    const [end] = [...open].sort((a, b) => touching(a).length - touching(b).length);
    const row: number[] = [];
    for (let cell: number | undefined = end; cell !== undefined; [cell] = touching(cell)) {
      open.delete(cell);
      row.push(cell);
    }
    strokes.push(row.map((cell) => placeOf(grid, cell, pitch)));
  }
  return strokes;
}
