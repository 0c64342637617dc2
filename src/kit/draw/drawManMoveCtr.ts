import { Component } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { Actor } from '../actors';

/** Seconds for one foot; somebody fast needs less. */
const FOOT = 0.5;
/** Who gets no further for so many seconds is stuck, also when he is shaken to and fro. */
const PATIENCE = 3;
const STEP = 25;
/** Px/s. Squeezed below a heavy line he would shoot off like a pip. */
const FASTEST = 400;

/** Makes the hero walk to the right. */
export class drawManMoveCtr extends Component<{
  /** How `speedX` and `speedY` act in each step; as an impulse when left out. */
  moveType?: 'linearImpulse' | 'linearVelocity' | 'force';
  speedX?: number;
  speedY?: number;
  /** Px/s at which impulses fade out: pushed again and again, he would run ever faster. */
  pace?: number;
}> {
  private isCanMove = false;
  private aniTimer = 1;
  private leftFoot = false;
  /** How far he has come, and for how many seconds he has got no further. */
  private reached = -Infinity;
  private thereFor = 0;

  get isStuck(): boolean {
    return this.thereFor > PATIENCE;
  }

  /** His feet slide over what lies on his way. */
  override onLoad(): void {
    this.node.need(Collider).friction = 0;
  }

  /** Without the push he soon comes to a stop. */
  enableForce(on = true): void {
    this.isCanMove = on;
    this.node.need(Body).linearDamping = on ? 0 : 5;
  }

  override update(seconds: number): void {
    if (!this.isCanMove) return;
    const body = this.node.need(Body);
    const { x, y } = body.velocity;
    if (Math.abs(x) > FASTEST) body.velocity = { x: Math.sign(x) * FASTEST, y };
    this.push(body);
    this.thereFor += seconds;
    if (this.node.x > this.reached + STEP) {
      this.reached = this.node.x;
      this.thereFor = 0;
    }
    this.aniTimer += seconds + 0.0001 * Math.abs(body.velocity.x);
    if (body.velocity.x <= 0 || this.aniTimer < FOOT) return;
    this.aniTimer = 0;
    this.leftFoot = !this.leftFoot;
    this.node.get(Actor)?.step(this.leftFoot);
  }

  private push(body: Body): void {
    const { moveType = 'linearImpulse', speedX = 50, speedY = 0, pace = 130 } = this.given;
    const push = { x: speedX, y: speedY };
    if (moveType === 'linearImpulse')
      body.applyImpulse({ x: speedX * (1 - body.velocity.x / pace), y: speedY });
    if (moveType === 'linearVelocity') body.velocity = push;
    if (moveType === 'force') {
      // Below the middle, and the harder down the more he leans: that keeps him upright.
      const { x, y } = body.worldCenter;
      const down = speedY * (0.1 * Math.abs(this.node.angle) + 2);
      body.applyForce({ x: speedX, y: -down }, { x, y: y - this.node.height / 2 });
    }
  }
}
