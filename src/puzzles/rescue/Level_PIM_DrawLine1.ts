import { Countdown } from '../../framework/parts';
import { Actor } from '../../kit/actors';
import { RescueLevel } from '../../kit/draw';
import type { LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';

/** The little man stands still. Whoever is unhurt when the time is up is saved. */
export class Level_PIM_DrawLine1 extends RescueLevel<{ timeLess: Node }> {
  private lessTimeNum = 4;
  private canMiusTime = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.given.timeLess.active = false;
    return super.Init(levelInfo);
  }

  /** More of the ground is seen above the buttons. */
  override start(): void {
    this.node.y += 55;
  }

  protected override Draw(): boolean {
    const drawn = super.Draw();
    if (drawn) this.canMiusTime = this.given.timeLess.active = true;
    return drawn;
  }

  override update(seconds: number): void {
    super.update(seconds);
    if (!this.canMiusTime) return;
    if (!this.hadEnd) for (const man of this.men) this.shrink(man);
    this.lessTimeNum -= seconds;
    // The number is the nearest whole one, so the last half second shows 0.
    this.given.timeLess.need(Countdown).left = this.lessTimeNum - 0.5;
    if (this.lessTimeNum > 1e-6) return;
    this.canMiusTime = false;
    this.Win({ x: 375, y: 700 });
  }

  /** He bends away from what comes. */
  private shrink(man: Node): void {
    const threat = this.threatTo(man);
    const side = threat ? Math.sign(threat.worldCenter.x - man.worldPosition.x) : 0;
    man.need(Actor).lean(7 * side);
  }
}
