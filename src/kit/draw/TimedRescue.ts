import { RescueLevel } from './RescueLevel';

/** Whoever is unhurt when the time is up is saved. */
export abstract class TimedRescue<Given extends object = object> extends RescueLevel<Given> {
  /** Seconds; they run from the first line on. */
  protected abstract readonly lessTimeNum: number;

  /** More of the ground is seen above the buttons. */
  override start(): void {
    this.node.y += 55;
  }

  protected override Draw(): boolean {
    const isFirst = !this.running;
    const drawn = super.Draw();
    if (drawn && isFirst) this.countDown(this.lessTimeNum, () => this.judge());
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

  private judge(): void {
    if (this.isMoving) this.after(0, () => this.judge());
    else if (!this.isHurt) this.Win({ x: 375, y: 700 });
  }
}
