import { Component, type Node } from '../../stage';

/** Brings a node up from almost nothing, a little beyond its size and back. */
export function popIn(node: Node, seconds = 0.3): void {
  node.scale = 0.1;
  node.tween().to(seconds, { scaleX: 1, scaleY: 1 }, 'backOut');
}

class Beckon extends Component {
  override start(): void {
    this.node
      .tween()
      .to(0.9, { scaleX: 1.04, scaleY: 1.04 }, 'sineInOut')
      .to(0.9, { scaleX: 1, scaleY: 1 }, 'sineInOut')
      .forever();
  }
}

/** Lets a node swell gently for ever, as goals do, and what to press first. */
export const beckon = (node: Node): Node => node.add(Beckon);
