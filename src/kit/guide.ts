import { GAME_EVENT, type LevelBase } from '../shell/levels';
import { strokesOf } from '../shell/pages/tipStrokes';
import { pointingHand, showWay } from '../shell/pages/tipWay';
import { Component, Node, type Point, stage } from '../stage';

export { pointingHand } from '../shell/pages/tipWay';

/** Seconds in which only what was wrong is to be seen. */
const PAUSE = 1;

/** A lesson for newcomers ends when the player touches the stage or sees a tip. */
export function untilPlay(lesson: Component, stageNode: Node | null, end: () => void): void {
  // A finger that comes from the try before has no start here.
  stageNode?.onTouch({ start: end, move: end, lift: end, watch: true }, lesson);
  stage.bus.on(GAME_EVENT.ON_BTN_TIPS, end, lesson);
}

/** A hand shows a way again and again, until what is returned is destroyed; quick `seconds` as a swipe. */
export function demonstrate(node: Node, way: Point[], seconds?: number): Node {
  const layer = new Node('guide', { order: 9999 });
  node.append(layer);
  layer.worldPosition = { x: 0, y: 0 };
  showWay(layer, strokesOf([{ draw: way, seconds }], node));
  return layer;
}

/** Shows a newcomer what to do, until he begins. */
export abstract class Lesson<Given extends object> extends Component<Given> {
  private layer: Node | null = null;

  override start(): void {
    this.show();
    untilPlay(this, this.node, () => this.layer?.destroy());
    this.node.onTouch({ start: () => this.cancelAll(), watch: true }, this);
  }

  private show(): void {
    if (this.layer?.isValid) return;
    this.layer = this.demonstrate();
  }

  /** Shows it again and again, until the node that it returns is destroyed. */
  protected abstract demonstrate(): Node;

  /** The hand goes with its lesson. */
  override onDestroy(): void {
    this.layer?.destroy();
  }

  /** Unless he tries again at once. */
  showAgain(): void {
    this.after(PAUSE, () => this.show());
  }
}

/** A hand draws a way. */
export class Guide extends Lesson<{ way: Point[]; seconds?: number }> {
  protected demonstrate(): Node {
    const { way, seconds } = this.given;
    return demonstrate(this.node, way, seconds);
  }
}

/** A hand takes a thing, and carries a pale copy of its picture away. */
export class CarryLesson extends Lesson<{
  thing: Node;
  picture: Node;
  /** How far. */
  by: Point;
  /** Where the hand takes it. */
  grip?: Point;
}> {
  protected demonstrate(): Node {
    const { thing, picture, by, grip } = this.given;
    const copy = picture.clone();
    copy.opacity = 170;
    const carried = new Node('guide', { opacity: 0 }, copy, pointingHand(grip));
    thing.append(carried);
    carried
      .tween()
      .set({ x: 0, y: 0 })
      .to(0.2, { opacity: 255 })
      .wait(0.2)
      .to(0.8, by, 'quadInOut')
      .wait(0.3)
      .to(0.2, { opacity: 0 })
      .forever();
    return carried;
  }
}

/** The same hand comes back for whoever was refused, or has only tapped. */
export function teachAgain(level: LevelBase): void {
  if (!level.verdict) level.node.getBelow(Lesson)?.showAgain();
}

/** What the hand shows has been done, and can't be done again. */
export function endLesson(level: LevelBase): void {
  const lesson = level.node.getBelow(Lesson);
  lesson?.node.removeComponent(lesson);
}
