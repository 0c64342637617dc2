import { soundManager } from '../../framework/soundManager';
import type { LevelInfo } from '../../shell/levels';
import { distance, length, type Node, type Touch } from '../../stage';
import { Level_PIM_OneDraw2 } from './Level_PIM_OneDraw2';

/** How near the eraser has to come to the flag. */
const REACH = 50;
/** The same when it is dropped: a corner of it on the flag is enough. */
const DROP_REACH = 90;
/** What a rub takes of the flag's opacity at least, and for each px; what is too faint to stay. */
const RUB = 5;
const RUB_A_PX = 2;
const FAINT = 100;

/** The flag over the start can be rubbed out; then the stroke may begin anywhere. */
export class Level_PIM_OneDraw3 extends Level_PIM_OneDraw2<{ rubber: Node }> {
  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    const flag = this.startElement === null ? null : this.board.thingOn(this.startElement);
    const { rubber } = this.given;
    const home = rubber.position;
    const lift = () => {
      const rubs = flag && this.isOver(flag, DROP_REACH) ? this.rubOut(flag) : 0;
      rubber.tween().wait(rubs).to(0.2, home, 'quadOut');
    };
    if (flag) rubber.onTouch({ move: (touch) => this.rub(flag, touch), lift }, this);
    return page;
  }

  private isOver(flag: Node, reach = REACH): boolean {
    const far = distance(this.given.rubber.worldPosition, flag.worldPosition);
    return flag.opacity > 0 && far < reach;
  }

  private rub(flag: Node, touch: Touch): void {
    if (!this.isOver(flag)) return;
    if (flag.opacity === 255) soundManager.playSound('rub');
    const left = flag.opacity - RUB - RUB_A_PX * length(touch.movedIn(this.node));
    if (left < FAINT) this.erase(flag);
    else flag.opacity = left;
  }

  private erase(flag: Node): void {
    flag.opacity = 0;
    this.startElement = null;
  }

  /** Dropped on the flag, the eraser does the rest by itself. Answers how long that takes. */
  private rubOut(flag: Node): number {
    soundManager.playSound('rub');
    const stroke = 0.1;
    this.given.rubber
      .tween()
      .by(stroke, { x: 24 })
      .by(stroke, { x: -48 })
      .by(stroke, { x: 48 })
      .by(stroke, { x: -24 });
    this.erase(flag);
    flag.opacity = 255;
    flag.tween().to(4 * stroke, { opacity: 0 });
    return 4 * stroke;
  }
}
