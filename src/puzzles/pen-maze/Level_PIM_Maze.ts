import { hearFinger } from '../../kit/board';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { type Node, type Point, plus } from '../../stage';
import { GRAIN, Walker } from './Walker';

/** Seconds from one point of the way to the next. */
const PACE = 0.06;
const DANGER = 60;
const ARRIVED = 40;

/** One walker, as many tries as it takes, and perhaps somebody whom he had better not meet. */
export class Level_PIM_Maze extends LevelBase<{ mazePanel: Node; man: Node; danager?: Node }> {
  private canDraw = true;

  private get walker(): Walker {
    return this.given.man.need(Walker);
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    const lead = (finger: Point) => {
      if (this.canDraw) this.walker.lead(finger);
    };
    const lift = () => this.OnRealsePan();
    hearFinger(this.given.mazePanel, this, GRAIN, { start: lead, follow: lead, lift });
    return super.Init(levelInfo);
  }

  private OnRealsePan(): void {
    if (!this.canDraw) return;
    this.canDraw = false;
    this.walker.walk(
      PACE,
      () => this.arrive(),
      () => this.startOver(),
    );
  }

  private arrive(): void {
    const { walker } = this;
    const { danager } = this.given;
    const isCaught = danager && walker.isNear(danager, DANGER);
    if (!isCaught && !walker.isNear(walker.given.target, ARRIVED)) return;
    walker.halt();
    if (isCaught) this.Lose({ x: 0, y: 0 });
    else this.Win({ x: 0, y: 0 });
  }

  private startOver(): void {
    const { mazePanel, man } = this.given;
    this.ShowWrong(plus(mazePanel.position, man.position));
    // The cross fades by itself; nobody waits for it.
    this.after(0.5, () => {
      this.walker.startOver();
      this.canDraw = true;
    });
  }
}
