import { Component, type Node, type NodeProps, sprite } from '../../stage';

class Tap extends Component {
  override start(): void {
    this.node
      .tween()
      .by(0.25, { x: -10, y: 16 }, 'quadOut')
      .by(0.25, { x: 10, y: -16 }, 'quadIn')
      .wait(0.6)
      .forever();
  }
}

/** Shows where to tap. */
export const tappingHand = (place: NodeProps): Node =>
  sprite('things/hand', { angle: 14, ...place }).add(Tap);
