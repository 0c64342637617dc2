import { soundManager } from '../../framework/soundManager';
import { DrawLevelBase_1 } from '../../kit/draw';
import type { Node } from '../../stage';
import { Body } from '../../stage/physics';

const SHOTS = 3;
/** Seconds between two of them. */
const PAUSE = 1.5;

/** As soon as the line is drawn, a cannon fires three balls at somebody. */
export class level_NE_Drawline22 extends DrawLevelBase_1<{
  /** A ball in the muzzle, hidden; each shot is a copy. */
  node_ball: Node;
  cannon: Node;
}> {
  protected readonly lessTimeNum = 4;

  protected override run(): void {
    super.run(3);
    this.every(PAUSE, () => this.fire(), { first: 0, times: SHOTS });
  }

  private fire(): void {
    if (this.hadEnd) return;
    const { node_ball, cannon } = this.given;
    const ball = node_ball.clone();
    ball.active = true;
    node_ball.parent?.append(ball);
    ball.need(Body).applyForce({ x: -220000, y: 60000 });
    soundManager.playSound('boom');
    cannon.tween().by(0.05, { x: 22 }, 'quadOut').by(0.3, { x: -22 });
  }
}
