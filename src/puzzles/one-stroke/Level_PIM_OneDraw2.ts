import { soundManager } from '../../framework/soundManager';
import { isHole } from '../../kit/board';
import { remark } from '../../kit/remark';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { distance, minus, type Node, plus } from '../../stage';
import { Level_PIM_OneDraw } from './Level_PIM_OneDraw';

/** The stroke begins at the flag (S), and a ball shuts the cell on which it lies. */
export class Level_PIM_OneDraw2<Given extends object = object> extends Level_PIM_OneDraw<Given> {
  /** The one cell where a stroke may begin; none means anywhere. */
  protected startElement: number | null = null;
  /** The cell under the ball. */
  private lastHided = -1;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.startElement = this.board.grid.signs.indexOf('S');
    if (this.given.hideNode) this.RealseHide(this.given.hideNode);
    return page;
  }

  protected override freeAll(): void {
    super.freeAll();
    this.free.delete(this.lastHided);
  }

  protected override get beginnings(): Culprit[] {
    return this.startElement === null ? [] : [this.board.culpritOn(this.startElement)];
  }

  protected override mayStart(cell: number): boolean {
    return super.mayStart(cell) && (this.startElement ?? cell) === cell;
  }

  /** The ball rolls onto the middle of the cell below it, or back when there is none to shut. */
  protected override RealseHide(ball: Node): void {
    const { board } = this;
    const cell = board.cellAt(minus(ball.position, board.node.position));
    const isDrawing = this.way.length > 0;
    if (!isDrawing && !isHole(board.grid, cell) && cell !== this.startElement)
      this.lastHided = cell;
    const place = plus(board.placeOf(this.lastHided), board.node.position);
    // In the hole it sinks in.
    const isIn = board.grid.signs[this.lastHided] === 'h';
    const scale = isIn ? 0.78 : 1;
    if (distance(ball.position, place) > 1)
      ball
        .tween()
        .to(0.12, place, 'quadOut')
        .call(() => {
          soundManager.playSound(isIn ? 'pitfall' : 'luozi');
          ball.child('picture')?.tween().to(0.12, { scaleX: scale, scaleY: scale }, 'quadIn');
          if (isIn) this.applaud(ball);
        });
    if (!isDrawing) this.freeAll();
  }

  private applaud(ball: Node): void {
    soundManager.playSound('guzhang');
    this.board.cheer(this.walkable);
    remark(ball, '一杆进洞！');
  }
}
