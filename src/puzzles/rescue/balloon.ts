import { Component, type Node, sprite } from '../../stage';
import { Body } from '../../stage/physics';

/** Carries its node at the height at which it began, also when something has pushed it elsewhere. */
class Balloon extends Component {
  private home = 0;

  override start(): void {
    this.home = this.node.y;
  }

  override update(): void {
    const body = this.node.need(Body);
    const lift = 12 * (this.home - this.node.y) - 5 * body.velocity.y;
    body.applyForce({ x: 0, y: lift * body.mass });
  }
}

/** Gives somebody a balloon to hold on to. */
export function withBalloon(who: Node): Node {
  who.append(sprite('things/balloon', { x: 62, y: 78, height: 130, order: -1 }));
  return who.add(Balloon);
}
