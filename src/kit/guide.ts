import { showWay } from '../shell/pages/tipWay';
import { Component, Node, type Point } from '../stage';

/** Shows a newcomer what to do, until he touches the stage. */
export class Guide extends Component<{ way: Point[] }> {
  override start(): void {
    const { node } = this;
    const layer = new Node('guide', { order: 1 });
    node.append(layer);
    layer.worldPosition = { x: 0, y: 0 };
    showWay(layer, [{ draw: this.given.way }], node);
    node.onTouch({ start: () => layer.destroy() }, this);
  }
}
