import { miniGameService } from '../../framework/miniGameService';
import { cellWith, WayLevel } from '../../kit/board';
import type { Node } from '../../stage';
import { startOf, strayedAt } from './eyes';

/** The target hangs below the eyes that show where to go on. */
const HELD = { x: 0, y: -0.3 };

/**
 * The target goes from the start to the end, and leaves each cell where its animal looks. There is
 * one try.
 */
export class Level_JOT_DogDrawLine extends WayLevel<{ target: Node }> {
  protected override readonly goesBack = true;

  protected mayStart(cell: number): boolean {
    return cell === startOf(this.board.grid);
  }

  protected override OnTouchStart(cell: number): void {
    const { board } = this;
    super.OnTouchStart(cell);
    if (cell !== cellWith(board.grid, 'E')) return;
    miniGameService.getAppApiInstance().showToast({ title: '请从蓝色起点开始画' });
    board.pulse(startOf(board.grid));
  }

  protected override show(): void {
    super.show();
    this.board.slide(this.given.target, this.way[this.way.length - 1], 0.08, HELD);
  }

  protected OnTouchEnd(): void {
    const { board, way } = this;
    if (way.length === 0) return;
    const last = way[way.length - 1];
    const strayed = strayedAt(board.grid, way);
    if (last === cellWith(board.grid, 'E') && strayed < 0) {
      this.Win();
    } else {
      const culprit = strayed < 0 ? last : strayed;
      board.alarm(culprit);
      this.Lose(board.culpritOn(culprit));
    }
  }
}
