import { soundManager } from '../../framework/soundManager';
import { Actor, feel } from '../../kit/actors';
import { cellsWith, takeOff, WayLevel } from '../../kit/board';
import { sayLoose, wriggle } from '../../kit/hop';
import { remark } from '../../kit/remark';
import type { Culprit, LevelInfo } from '../../shell/levels';
import type { Node, Point } from '../../stage';

/**
 * One stroke through all free cells, begun anywhere. A stroke that leaves some out is taken back, as
 * often as it takes.
 */
export class Level_PIM_OneDraw<Given extends object = object> extends WayLevel<
  Given & {
    /** Lies on the board and can be dragged; the cells below it are shut and needn't be visited. */
    hideNode?: Node;
    /** Eats it when it is taken off. */
    eater?: Node;
  }
> {
  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    for (const cell of cellsWith(this.board.grid, 'o')) this.free.delete(cell);
    const { hideNode } = this.given;
    if (hideNode) {
      const home = hideNode.position;
      hideNode.onTouch({ lift: () => this.RealseHide(hideNode, home), lose: () => {} }, this);
    }
    sayLoose(this, () => this.loose);
    return page;
  }

  /** What can be dragged about. */
  protected get loose(): Node[] {
    const { hideNode } = this.given;
    return hideNode?.isValid ? [hideNode] : [];
  }

  protected RealseHide(hideNode: Node, home: Point): void {
    if (this.way.length > 0 || !takeOff(this, hideNode, home)) return;
    this.freeAll();
    const { eater } = this.given;
    if (eater) this.feed(eater, hideNode);
  }

  private feed(eater: Node, food: Node): void {
    food.tween().to(0.3, eater.position, 'quadIn');
    this.after(0.3, () => {
      soundManager.playSound('normalMode/gulp');
      feel(eater, 'happy');
      eater.getBelow(Actor)?.hop();
      remark(eater, '真甜！', { tail: 'above' });
    });
  }

  protected mayStart(cell: number): boolean {
    return this.walkable.includes(cell);
  }

  /** Where a stroke must begin, if that matters. */
  protected get beginnings(): Culprit[] {
    return [];
  }

  protected OnTouchEnd(): void {
    if (this.free.size === 0) {
      this.Win();
    } else {
      const hasBegun = this.way.length > 0;
      this.ShowWrong(...(hasBegun ? this.board.placesOf(this.free) : this.beginnings));
      this.startOver();
      this.loose.forEach(wriggle);
    }
  }
}
