import { soundManager } from '../../framework/soundManager';
import { Component, type Node, type Point } from '../../stage';
import { type Plugged, type PlugKind, pinsOf, type Side } from './strip';

/** From a plug's middle up to the tips of its pins. */
export const REACH = 88;
const TURN = 0.3;

/** A plug. A wide one has its pins at one side, and turns them to the other. */
export class Level_JOT_CDItemTou extends Component<{ kind: PlugKind; pins: Node; phone: Node }> {
  side: Side = this.given.kind.pins;
  /** Where it is plugged in. */
  hole?: number | 'side';
  private isTurning = false;

  get isFree(): boolean {
    return !this.isTurning;
  }

  /** The tips of its pins, in the space of the level. */
  get tips(): Point {
    const { x, y } = this.node;
    return { x: x + this.aside, y: y + REACH };
  }

  get aside(): number {
    return pinsOf(this.given.kind, this.side);
  }

  in(hole: number): Plugged {
    return { kind: this.given.kind, hole, pins: this.side };
  }

  override onLoad(): void {
    this.given.pins.x = this.aside;
  }

  /** Only a wide one that charges nothing does. */
  turn(): boolean {
    if (!this.given.kind.wide || this.hole !== undefined || this.isTurning) return false;
    this.isTurning = true;
    this.side = this.side === 'left' ? 'right' : 'left';
    soundManager.playSound('swap');
    this.given.pins
      .tween()
      .to(TURN, { x: this.aside }, 'backOut')
      .call(() => {
        this.isTurning = false;
      });
    return true;
  }
}
