import { hearFinger } from '../../kit/board';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Node, Point } from '../../stage';
import { PointBoard } from './PointBoard';

/** A level in which a finger draws from place to place of a figure. */
export abstract class PointLevel<Given extends object> extends LevelBase<Given & { board: Node }> {
  /** The places of the stroke, in order. */
  protected allPoint: number[] = [];

  protected abstract StartDraw(at: Point): void;
  protected abstract MoveDraw(at: Point): void;
  protected abstract EndDraw(): void;
  /** The finger was taken away. */
  protected abstract ForgetDraw(): void;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    hearFinger(this.given.board, this, 12, {
      start: (at) => this.StartDraw(at),
      follow: (at) => this.MoveDraw(at),
      lift: () => this.EndDraw(),
      lose: () => this.ForgetDraw(),
    });
    return page;
  }

  protected get board(): PointBoard {
    return this.given.board.need(PointBoard);
  }
}
