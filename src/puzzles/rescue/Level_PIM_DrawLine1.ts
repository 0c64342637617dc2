import { Actor } from '../../kit/actors';
import { TimedRescue } from '../../kit/draw';
import type { Node } from '../../stage';

/** The little man stands still. */
export class Level_PIM_DrawLine1 extends TimedRescue {
  protected lessTimeNum = 4;

  override update(seconds: number): void {
    super.update(seconds);
    if (this.running && !this.hadEnd) for (const man of this.men) this.shrink(man);
  }

  /** He bends away from what comes. */
  private shrink(man: Node): void {
    const threat = this.threatTo(man);
    const side = threat ? Math.sign(threat.worldCenter.x - man.worldPosition.x) : 0;
    man.need(Actor).lean(7 * side);
  }
}
