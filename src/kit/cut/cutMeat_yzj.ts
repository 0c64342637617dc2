import { Component, minus, type Node, type Point, plus } from '../../stage';

/** Rides on another node: it moves as that one does on the screen. */
export class cutMeat_yzj extends Component {
  private ride?: { on: Node; offset: Point };

  init(on: Node): void {
    this.ride = { on, offset: minus(this.node.worldPosition, on.worldPosition) };
  }

  override lateUpdate(): void {
    if (!this.ride?.on.isValid) return;
    this.node.worldPosition = plus(this.ride.on.worldPosition, this.ride.offset);
  }
}
