/*
 * Moves a node with the finger and keeps it on the screen. A touch first stores the node's place
 * and scale, each move works out the new place from that store and not from the last move, and the
 * end of the touch restores the scale and empties the store. A filled store therefore means that a
 * drag is going on; without it moves and releases do nothing.
 */
import {
  type Box,
  boxAround,
  Component,
  clamp,
  minus,
  type Node,
  type Point,
  plus,
  stage,
  type Touch,
} from '../../stage';

/** The screen in a node's space. */
function screenIn(node: Node): Box {
  const corner = { x: stage.width / 2, y: stage.height / 2 };
  return boxAround([corner, { x: -corner.x, y: -corner.y }].map((p) => node.toLocal(p)));
}

/** Lets the player drag a node about the screen; it lifts a little under the finger. */
export class DragBase extends Component<{ /** Else the own node. */ ctrlNode?: Node }> {
  private canMove = true;
  private isReady = false;
  private grabbed?: { place: Point; scaleX: number; scaleY: number };

  private get dragged(): Node {
    return this.given.ctrlNode ?? this.node;
  }

  /**
   * Forbidding it in the middle of a drag leaves the node where it is and takes back the lift.
   */
  CanMove(flag: boolean): void {
    this.canMove = flag;
    if (!flag) this.release();
  }

  override start(): void {
    const start = () => this.grab();
    const move = (touch: Touch) => this.drag(touch);
    const lose = () => {
      // A touch that is lost, unlike one that is lifted, sends the node home. This must come
      // before release(), which forgets the place.
      if (this.grabbed) this.dragged.position = this.grabbed.place;
      this.release();
    };
    this.dragged.onTouch({ start, move, lift: () => this.release(), lose }, this);
    // By then everything that follows the screen's height stands where it stays.
    this.after(0.1, () => {
      this.isReady = true;
    });
  }

  private grab(): void {
    if (!this.canMove || !this.isReady) return;
    const { dragged } = this;
    const { position: place, scaleX, scaleY } = dragged;
    this.grabbed = { place, scaleX, scaleY };
    dragged.scaleX = scaleX * 1.08;
    dragged.scaleY = scaleY * 1.08;
  }

  private drag(touch: Touch): void {
    const { grabbed, dragged } = this;
    const { parent } = dragged;
    if (!grabbed || !parent) return;
    const limit = screenIn(parent);
    // Measured in the parent's space: under a parent of scale 0.5, a finger that moves by 50 moves
    // the node by 100.
    const goal = plus(grabbed.place, minus(touch.in(parent), touch.startIn(parent)));
    // The limit holds for the node's origin, so part of its picture can still reach over the edge.
    dragged.x = clamp(goal.x, limit.x, limit.x + limit.width);
    dragged.y = clamp(goal.y, limit.y, limit.y + limit.height);
  }

  private release(): void {
    if (!this.grabbed) return;
    const { scaleX, scaleY } = this.grabbed;
    Object.assign(this.dragged, { scaleX, scaleY });
    this.grabbed = undefined;
  }
}
