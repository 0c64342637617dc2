import { AccelerometerMgr } from '../../framework/hosts/motion';
import type { Reading } from '../../stage';
import { Body } from '../../stage/physics';
import { SpinLevel } from './SpinLevel';
import { pointed, whenAtRest } from './spinning';

const PULL = -2000;

/** The needle swings to wherever the phone is tilted. */
export class KAV_LuckDraw2 extends SpinLevel {
  protected spin(): void {
    const { needle } = this.given;
    needle.need(Body).velocity = { x: -500000, y: 0 };
    this.after(0.5, () =>
      AccelerometerMgr.StartAccelerometer(this, (reading) => this.AddGravatyForce(reading)),
    );
    whenAtRest(this, needle, 5, {
      end: () => {
        this.CheckOver();
        this.canClick = true;
      },
    });
  }

  private AddGravatyForce({ x, y }: Reading): void {
    if (!this.canClick) this.given.needle.need(Body).applyForce({ x: PULL * x, y: PULL * y });
  }

  CheckOver(): void {
    const { needle } = this.given;
    const angle = pointed(needle);
    if (angle > 10 && angle < 45) this.Win();
    else this.Lose(needle);
  }

  override onDisable(): void {
    AccelerometerMgr.StopAccelerometer();
  }
}
