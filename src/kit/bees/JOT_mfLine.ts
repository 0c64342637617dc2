import { Component, clamp, type Point, times } from '../../stage';
import { Body, Collider, type ContactListener } from '../../stage/physics';

/** What a contact leaves of its speed. */
const CALM = 0.7;

/** A drawn line among bees: whatever shoves it, it never flies off. */
export class JOT_mfLine extends Component implements ContactListener {
  /** Px/s. */
  MaxVelocityX: readonly [number, number] = [-300, 300];
  MaxVelocityY: readonly [number, number] = [-300, 300];

  /** Whether it is `fast`, see `Body`. Only what is small needs that. */
  init(isbullet = false): void {
    const body = this.node.need(Body);
    body.fast = isbullet;
    body.bulky = !isbullet;
    body.linearDamping = 0.2;
    this.node.need(Collider).group = 'line';
  }

  setlinearVelocity({ x, y }: Point): void {
    this.node.need(Body).velocity = {
      x: clamp(x, ...this.MaxVelocityX),
      y: clamp(y, ...this.MaxVelocityY),
    };
  }

  onContactBegin(): void {
    this.setlinearVelocity(times(this.node.need(Body).velocity, CALM));
  }
}
