import { acrossFrom, nextCell, nextTo, stepTo } from '../../kit/board';
import { type Field, middleOf } from '../../kit/meadow';
import type { Point } from '../../stage';
import { Ground } from './rules/Ground';

/** Strokes of a finger that set stakes on all these cells and on no others. */
export function strokesOver(field: Field, fence: readonly number[]): Point[][] {
  const { grid } = field;
  const ground = new Ground(grid);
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
    // A hand goes on over what takes no stake, so as to leave no gap.
    const beyond = ([last, before = last]: number[]) => {
      const next = nextCell(grid, last, stepTo(grid, before, last));
      return next < 0 || ground.takesStake(next) ? [] : [next];
    };
    const way = [...beyond(row), ...row, ...beyond([...row].reverse())];
    strokes.push(way.map((cell) => middleOf(field, cell)));
  }
  return strokes;
}
