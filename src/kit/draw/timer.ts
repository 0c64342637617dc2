import { Countdown, countdown } from '../../framework/parts';
import { Component, type Node, stage } from '../../stage';
import { labelAni } from './labelAni';

/** Seconds that run out on a countdown, which shows up with them. */
export class Timer extends Component {
  private left = 0;
  private ring?: () => unknown;

  run(seconds: number, ring: () => unknown): void {
    this.left = seconds;
    this.ring = ring;
    const clock = this.node.need(Countdown);
    clock.given.total = seconds;
    clock.left = seconds;
    this.node.active = true;
  }

  stop(): void {
    this.ring = undefined;
  }

  override update(seconds: number): void {
    if (!this.ring) return;
    this.left -= seconds;
    // The number is the nearest whole one, so the last half second shows 0.
    this.node.need(Countdown).left = this.left - 0.5;
    if (this.left > 1e-6) return;
    const { ring } = this;
    this.ring = undefined;
    ring();
  }
}

/** Levels with one count from the lower left corner. */
export const timer = (): Node => {
  const y = 981 + stage.extraHeight / 2;
  return countdown({ name: 'TimeLess', seconds: 10, x: 375, y, active: false })
    .add(labelAni)
    .add(Timer);
};
