import { GAME_EVENT } from '../shell/levels';
import { showWay } from '../shell/pages/tipWay';
import { Component, Node, type Point, stage } from '../stage';

export { pointingHand } from '../shell/pages/tipWay';

/** A lesson for newcomers ends when the player touches the stage, sees a tip or goes on from his last try. */
export function untilPlay(lesson: Component, stageNode: Node | null, end: () => void): void {
  // A finger that comes from the try before has no start here.
  stageNode?.onTouch({ start: end, move: end, lift: end, watch: true }, lesson);
  for (const event of [GAME_EVENT.ON_BTN_TIPS, GAME_EVENT.ON_TRY_AGAIN] as const)
    stage.bus.on(event, end, lesson);
}

/** A hand shows a way again and again, until what is returned is destroyed; quick `seconds` as a swipe. */
export function demonstrate(node: Node, way: Point[], seconds?: number): Node {
  const layer = new Node('guide', { order: 9999 });
  node.append(layer);
  layer.worldPosition = { x: 0, y: 0 };
  showWay(layer, [{ draw: way, seconds }], node);
  return layer;
}

/** Shows a newcomer what to do, until he begins. */
export class Guide extends Component<{ way: Point[]; seconds?: number }> {
  override start(): void {
    const layer = demonstrate(this.node, this.given.way, this.given.seconds);
    untilPlay(this, this.node, () => layer.destroy());
  }
}
