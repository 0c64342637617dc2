import { Countdown } from '../../framework/parts';
import type { LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';
import { RescueLevel } from './RescueLevel';

/** Whoever is unhurt when the time is up is saved. */
export abstract class TimedRescue<Given extends object = object> extends RescueLevel<
  Given & { timeLess: Node }
> {
  /** Seconds; they run from the first line on. */
  protected abstract lessTimeNum: number;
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

  /** Somebody is hurt already, and the loss will show in a moment. */
  protected get isHurt(): boolean {
    return false;
  }

  /** Somebody is still on his way to where he will be safe, or lost. */
  protected get isMoving(): boolean {
    return false;
  }

  override update(seconds: number): void {
    super.update(seconds);
    if (!this.canMiusTime) return;
    this.lessTimeNum -= seconds;
    // The number is the nearest whole one, so the last half second shows 0.
    this.given.timeLess.need(Countdown).left = this.lessTimeNum - 0.5;
    if (this.lessTimeNum > 1e-6 || this.isMoving) return;
    this.canMiusTime = false;
    if (!this.isHurt) this.Win({ x: 375, y: 700 });
  }
}
