import type { LevelInfo } from '../../shell/levels';
import { Component, type Node, type OverlapListener, stage, type Touch } from '../../stage';
import { Body } from '../../stage/physics';
import { SpinLevel } from './SpinLevel';
import { pointed, whenAtRest } from './spinning';

const FAR = { x: -10000, y: -10000 };

/** A needle answers a question. Whoever holds a finger on the wheel stops it there. */
export class KAV_LuckDraw extends SpinLevel<{ Collider: Node }> {
  override Init(info: LevelInfo): Promise<void> {
    this.node.onTouch(
      { start: (touch) => this.ClickStart(touch), lift: () => this.ClickCancel() },
      this,
    );
    return super.Init(info);
  }

  private ClickStart(touch: Touch): void {
    this.given.Collider.position = touch.in(this.node);
  }
  private ClickCancel(): void {
    this.given.Collider.position = FAR;
  }

  protected spin(): void {
    const { needle } = this.given;
    const body = needle.need(Body);
    body.velocity = { x: -150000 - 50000 * stage.random(), y: 0 };
    body.linearDamping = 0.5 * stage.random() + 0.1;
    whenAtRest(this, needle, 1, {
      each: () => {
        body.linearDamping = Math.min(0.8, body.linearDamping + 0.01);
      },
      end: () => {
        this.CheckOver();
        this.canClick = true;
      },
    });
  }

  CheckOver(): void {
    const { needle } = this.given;
    needle.stopTweens();
    const angle = pointed(needle);
    const wins = angle > 135 && angle < 190;
    this.after(0.5, () => (wins ? this.Win() : this.Lose(needle)));
  }
}

/** Lets the level judge as soon as its node touches something. */
export class Needle extends Component<{ Par?: KAV_LuckDraw }> implements OverlapListener {
  onOverlapEnter(): void {
    this.given.Par?.CheckOver();
  }
}
