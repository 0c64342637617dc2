import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Component, distance, length, type Node, type Point, plus } from '../../stage';

export enum ColaState {
  CLOSE = 0,
  OPENED = 1,
  FAKE = 2,
  CORRECT = 3,
}

/** So small a share of its way it ends from where it began, when it was shaken. */
const SHAKEN = 0.1;
/** Seconds in which it must happen. */
const WINDOW = 1.5;
const OFF = 40;

/** Sprays when it is shaken and then opened, if it is real. */
export class ColaBottle extends Component<{ block: Node; over: Node; lid: Node }> {
  truth = ColaState.FAKE;
  private readonly lidOrigin = this.given.lid.position;
  private colaOrigin: Point = { x: 0, y: 0 };
  private totalDistance = 0;

  override onLoad(): void {
    this.colaOrigin = this.node.position;
    this.every(WINDOW, this.forget);
  }

  private readonly forget = (): void => {
    this.totalDistance = distance(this.node.position, this.colaOrigin);
  };

  private get isShaken(): boolean {
    const { colaOrigin, node, totalDistance } = this;
    return totalDistance > 0 && distance(node.position, colaOrigin) / totalDistance < SHAKEN;
  }

  Move(delta: Point): void {
    if (this.truth === ColaState.CORRECT) return;
    this.node.position = plus(this.node.position, delta);
    if (this.truth === ColaState.FAKE) return;
    this.totalDistance += length(delta);
    if (!this.isShaken) return;
    this.cancel(this.forget);
    if (this.truth === ColaState.OPENED) this.spoil();
  }

  private spoil(): void {
    const { block } = this.given;
    Object.assign(block, { active: true, opacity: 0 });
    block.tween().to(0.4, { opacity: 255 });
    this.truth = ColaState.FAKE;
  }

  /** The cap comes off once it is far enough from the neck. */
  CheckLid(): void {
    const { lid, over } = this.given;
    if (!lid.active || distance(lid.position, this.lidOrigin) <= OFF) return;
    lid.active = false;
    soundManager.playSound('kaigai');
    if (this.truth === ColaState.FAKE) return;
    this.truth = this.isShaken ? ColaState.CORRECT : ColaState.OPENED;
    if (this.truth !== ColaState.CORRECT) return;
    over.active = true;
    popIn(over, 0.4);
  }
}
