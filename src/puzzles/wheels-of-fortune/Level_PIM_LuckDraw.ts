import type { LevelInfo } from '../../shell/levels';
import { direction, stage, type Touch } from '../../stage';
import { SpinLevel } from './SpinLevel';

/** Seconds of a spin, and how often it ends anywhere. */
const SPIN = 5;
const ODD = 0.05;
/** Degrees. */
const NEAR = 20;

/** The needle nearly always stops in the same place. But the dial can be turned. */
export class Level_PIM_LuckDraw extends SpinLevel {
  /** From the dial's middle to the finger. */
  private lastDir?: number;

  override Init(info: LevelInfo): Promise<void> {
    const { pan } = this.given;
    let { angle } = pan;
    const start = () => {
      angle = pan.angle;
    };
    const lift = () => {
      this.lastDir = undefined;
    };
    const lose = () => {
      lift();
      pan.angle = angle;
    };
    pan.onTouch({ start, move: (touch) => this.RotatePan(touch), lift, lose }, this);
    return super.Init(info);
  }

  private RotatePan(touch: Touch): void {
    const { pan } = this.given;
    const way = direction(pan.position, touch.in(this.node));
    pan.angle += way - (this.lastDir ?? way);
    this.lastDir = way;
  }

  protected spin(): void {
    const isOdd = stage.random() < ODD;
    const goal = isOdd ? 3600 + 360 * stage.random() : 3750 + 60 * stage.random();
    this.given.needle
      .tween()
      .to(SPIN, { angle: goal }, 'quintOut')
      .call(() => this.judge(goal % 360));
  }

  private judge(angle: number): void {
    const { pan, needle } = this.given;
    const turned = pan.angle > 0 ? pan.angle % 360 : (pan.angle % 360) + 360;
    if (Math.abs(angle - turned) < NEAR) this.Win();
    else this.Lose(needle);
    needle.angle = angle;
    this.canClick = true;
  }
}
