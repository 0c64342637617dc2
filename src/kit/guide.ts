import { GAME_EVENT } from '../shell/levels';
import { showWay } from '../shell/pages/tipWay';
import { Component, Node, type Point, stage } from '../stage';

/** A hand shows a way again and again, until what is returned is destroyed. */
export function demonstrate(node: Node, way: Point[]): Node {
  const layer = new Node('guide', { order: 9999 });
  node.append(layer);
  layer.worldPosition = { x: 0, y: 0 };
  showWay(layer, [{ draw: way }], node);
  return layer;
}

/** Shows a newcomer what to do, until he touches the stage or sees a tip. */
export class Guide extends Component<{ way: Point[] }> {
  override start(): void {
    const { node } = this;
    const layer = demonstrate(node, this.given.way);
    const end = () => layer.destroy();
    node.onTouch({ start: end }, this);
    stage.bus.on(GAME_EVENT.ON_BTN_TIPS, end, this);
  }
}
