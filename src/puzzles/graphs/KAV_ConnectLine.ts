/*
 * Listens to the strokes on a graph board and judges each when it ends: a right one wins, a wrong
 * one is refused and shown as such. Subclasses change only the judgement.
 */
import { GraphBoard, type Trace } from '../../kit/board';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';

/** One stroke along every line, none of them twice. It may be tried again and again. */
export class KAV_ConnectLine<Given extends object = object> extends LevelBase<
  Given & { board: Node }
> {
  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.board.hearStrokes(this, { end: (trace) => this.EndDraw(trace) });
    return page;
  }

  protected get board(): GraphBoard {
    return this.given.board.need(GraphBoard);
  }

  private EndDraw(trace: Trace): void {
    if (this.hadEnd) return;
    if (this.isRight(trace)) this.Win();
    else this.ShowWrong(...this.board.refuse(trace));
  }

  protected isRight(trace: Trace): boolean {
    // Comparing the counts is enough because a trace takes no edge twice.
    return trace.edges.length === this.board.given.graph.edges.length;
  }
}
