import { acrossFrom, cellsWith, type Grid, nextTo, stepTo } from '../../kit/board';
import { Level_PIM_OneDraw } from './Level_PIM_OneDraw';

/** How many straight lines a way over neighbouring cells is made of. */
function linesIn(grid: Grid, way: readonly number[]): number {
  const steps = way.slice(1).map((cell, i) => stepTo(grid, way[i], cell));
  return steps.filter(({ x, y }, i) => x !== steps[i - 1]?.x || y !== steps[i - 1]?.y).length;
}

/** The stroke may also go diagonally and over its own line, but turn only a few times. */
export class Level_PIM_OneDraw6 extends Level_PIM_OneDraw<{ maxDrawLineNum?: number }> {
  protected override enteredAt() {
    return 'middle' as const;
  }

  /** Cells with an h needn't be visited. */
  protected override freeAll(): void {
    super.freeAll();
    for (const cell of cellsWith(this.board.grid, 'h')) this.free.delete(cell);
  }

  protected override stepsTo(cell: number): number[] {
    const { grid } = this.board;
    const head = this.way[this.way.length - 1];
    const isNear = [...nextTo(grid, head), ...acrossFrom(grid, head)].includes(cell);
    const turns = linesIn(grid, [...this.way, cell]) - 1;
    const isFree = this.walkable.includes(cell) && turns <= (this.given.maxDrawLineNum ?? 4);
    return isNear && isFree ? [cell] : [];
  }
}
