import { Component, type Point, plus, times } from '../stage';

/** A point that forces move, without the physics of bodies. */
export class Mass extends Component<{
  /** One divided by the mass. */ iMass?: number;
  airRatio?: number;
}> {
  private velocity: Point = { x: 0, y: 0 };
  private allForce: Point = { x: 0, y: 0 };

  /** Acts in the next step only. */
  AddForce(force: Point): void {
    this.allForce = plus(this.allForce, force);
  }

  SetVelocity(velocity: Point): void {
    this.velocity = velocity;
  }

  override update(seconds: number): void {
    const { iMass = 1, airRatio = 0 } = this.given;
    const drag = times(this.velocity, -(airRatio ** 2));
    const change = times(plus(this.allForce, drag), iMass * seconds);
    this.velocity = plus(this.velocity, change);
    this.node.position = plus(this.node.position, times(this.velocity, seconds));
    this.allForce = { x: 0, y: 0 };
  }
}
