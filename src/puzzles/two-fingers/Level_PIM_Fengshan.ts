import { soundManager } from '../../framework/soundManager';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';

const FASTEST = 200;

/** A fan runs only while a finger rests on each of its buttons. */
export class Level_PIM_Fengshan extends LevelBase<{ touchRoot: Node; fan: Node }> {
  private touchCount = 0;
  private canRot = false;
  /** Degrees in a step. */
  private speed = 0;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const handlers = { start: () => this.OnTouchDown(), lift: () => this.OnTouchUp(), fingers: 1 };
    for (const point of this.given.touchRoot.children) point.onTouch(handlers, this);
    return super.Init(levelInfo);
  }

  private readonly drive = (): void => {
    this.canRot = true;
    soundManager.playSound('wind');
  };
  private readonly done = (): void => this.Win();

  OnTouchDown(): void {
    this.touchCount++;
    if (this.touchCount !== this.given.touchRoot.children.length) return;
    this.after(0.5, this.drive);
    this.after(2, this.done);
  }

  OnTouchUp(): void {
    this.touchCount--;
    if (this.hadEnd) return;
    this.cancel(this.drive);
    this.cancel(this.done);
    this.canRot = false;
  }

  override update(seconds: number): void {
    if (this.canRot) this.speed += 10 * seconds;
    else this.speed *= 0.98;
    this.given.fan.angle -= Math.min(this.speed, FASTEST);
  }
}
