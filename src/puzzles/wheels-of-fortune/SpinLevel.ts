import { soundManager } from '../../framework/soundManager';
import { LevelBase } from '../../shell/levels';
import type { Button, Node } from '../../stage';

/** A button sets the needle off, and answers again when the needle has. */
export abstract class SpinLevel<More extends object = object> extends LevelBase<
  { pan: Node; needle: Node } & More
> {
  protected canClick = true;

  OnStartBtn(_?: string, button?: Button): void {
    if (!this.canClick) {
      button?.refuse();
      return;
    }
    this.canClick = false;
    soundManager.playSound('swing');
    this.spin();
  }

  protected abstract spin(): void;
}
