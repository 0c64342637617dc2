import { Component, distance, type Node, type Point } from '../../stage';

const scaleOf = (node: Node): number =>
  distance(node.toWorld({ x: 0, y: 0 }), node.toWorld({ x: 1, y: 0 }));

/** Rides on another node: it moves, and grows, as that one does on the screen. */
export class cutMeat_yzj extends Component {
  private ride?: { on: Node; place: Point; scale: number };

  init(on: Node): void {
    const { scale, worldPosition } = this.node;
    this.ride = { on, place: on.toLocal(worldPosition), scale: scale / scaleOf(on) };
  }

  override lateUpdate(): void {
    if (!this.ride?.on.isValid) return;
    const { on, place, scale } = this.ride;
    this.node.worldPosition = on.toWorld(place);
    this.node.scale = scale * scaleOf(on);
  }
}
