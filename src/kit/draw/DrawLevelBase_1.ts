import type { TOUCH_TYPE } from '../../shell/levels';
import type { Touch } from '../../stage';
import { TimedRescue } from './TimedRescue';

/** One line only, drawn with a pen that bodies stop, must protect somebody until the time is up. */
export abstract class DrawLevelBase_1<Given extends object = object> extends TimedRescue<Given> {
  protected override readonly isPenSolid = true;

  protected override DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    if (!this.running) super.DrawMove(kind, touch);
  }

  protected override Draw(): boolean {
    return !this.running && super.Draw();
  }
}
