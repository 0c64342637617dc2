import { Actor } from '../../kit/actors';
import { TimedRescue } from '../../kit/draw';
import { length, type Node, type Point } from '../../stage';
import { Body } from '../../stage/physics';

/** Px/s. */
const CALM = 25;

/** The little man stands still. */
export class Level_PIM_DrawLine1 extends TimedRescue {
  protected readonly lessTimeNum = 4;

  override update(seconds: number): void {
    super.update(seconds);
    if (this.running && !this.hadEnd) for (const man of this.men) this.shrink(man);
  }

  /** Whoever falls, or is being pushed off a cliff, isn't saved yet. */
  protected override get isMoving(): boolean {
    return this.men.some((man) => length(man.need(Body).velocity) > CALM);
  }

  /** Nothing moves him any more. */
  override Win(position?: Point): void {
    super.Win(position);
    for (const man of this.men) man.need(Body).type = 'static';
  }

  /** He bends away from what comes. */
  private shrink(man: Node): void {
    const threat = this.threatTo(man);
    const side = threat ? Math.sign(threat.worldCenter.x - man.worldPosition.x) : 0;
    man.need(Actor).lean(7 * side);
  }
}
