import { miniGameService } from '../../framework/miniGameService';
import { soundManager } from '../../framework/soundManager';
import { cellWith, WayLevel } from '../../kit/board';
import type { Node } from '../../stage';
import { startOf, strayedAt } from './eyes';

/** The target hangs below the eyes that show where to go on. */
const HELD = { x: 0, y: -0.3 };
/** Beside them until it is on its way. */
export const WAITING = { x: 0.3, y: -0.3 };

/**
 * The target goes from the start to the end, and leaves each cell where its animal looks. There is
 * one try.
 */
export class Level_JOT_DogDrawLine extends WayLevel<{ target: Node }> {
  protected override readonly goesBack = true;
  /** The first cell that was left against its animal's eyes, -1 for none. */
  private strayed = -1;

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

  /** Whoever is left against his eyes shakes his head at once: the finger can still go back. */
  protected override show(): void {
    super.show();
    const { board, strayed } = this;
    this.strayed = strayedAt(board.grid, this.way);
    if (this.strayed !== strayed) {
      if (strayed >= 0) board.calm(strayed);
      if (this.strayed >= 0) {
        board.alarm(this.strayed);
        soundManager.playSound('error');
      }
    }
    const head = this.way[this.way.length - 1];
    if (head === undefined) board.slide(this.given.target, startOf(board.grid), 0.08, WAITING);
    else board.slide(this.given.target, head, 0.08, HELD);
  }

  protected OnTouchEnd(): void {
    const { board, way } = this;
    if (way.length === 0) return;
    const last = way[way.length - 1];
    const { strayed } = this;
    if (last === cellWith(board.grid, 'E') && strayed < 0) {
      this.Win();
    } else {
      const culprit = strayed < 0 ? last : strayed;
      board.alarm(culprit);
      this.Lose(board.culpritOn(culprit));
    }
  }
}
