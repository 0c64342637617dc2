import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { Component, Label, type Node, type Overlap, type OverlapListener } from '../../stage';
import { Body, type ContactListener } from '../../stage/physics';
import { RotateTarget } from './RotateTarget';

/** Tags of what she can meet. */
export const PREY = 123;
export const DANGER = 444;

const JUMP = 400;
/** Seconds in which nothing is decided, and in which no touch counts as a landing. */
const BEGINNING = 0.5;
const TAKE_OFF = 0.2;
/** Seconds from one step to the next. */
const STRIDE = 0.24;

/** What her level does with what happens to her. */
export interface Hunt {
  isTurning: boolean;
  /** Her value has changed. */
  weigh(value: number): void;
  hurt(by: Node): void;
  escape(prey: RotateTarget): void;
  snatch(prey: RotateTarget): void;
}

/** Stays where she is while the world turns below her. */
export class RotatePlayer
  extends Component<{ ConX: number; ValueCurr: number; ShowValue: Node }>
  implements ContactListener, OverlapListener
{
  Stage?: Hunt;
  ValueCurr = this.given.ValueCurr;
  private GameOver = true;
  private CanJump = false;
  private CanChangeJump = true;
  private strides = 0;

  override onLoad(): void {
    this.after(BEGINNING, () => {
      this.GameOver = false;
    });
    this.every(STRIDE, () => this.stride());
  }

  private stride(): void {
    if (this.CanJump && this.Stage?.isTurning) this.node.need(Actor).step(this.strides++ % 2 === 0);
  }

  get isReady(): boolean {
    return !this.GameOver && this.CanJump;
  }

  JumpOne(): void {
    if (!this.isReady) return;
    this.node.need(Body).velocity = { x: 0, y: JUMP };
    soundManager.playSound('boing');
    this.CanJump = false;
    this.CanChangeJump = false;
    this.after(TAKE_OFF, () => {
      this.CanChangeJump = true;
    });
  }

  onContactBegin(): void {
    if (!this.CanChangeJump || this.CanJump) return;
    this.CanJump = true;
    soundManager.playSound('step');
  }

  override update(): void {
    this.node.x = this.given.ConX;
    showNumber(this.given.ShowValue.need(Label), this.ValueCurr);
  }

  addChangeValue(amount: number): void {
    this.ValueCurr += amount;
    this.Stage?.weigh(this.ValueCurr);
  }

  onOverlapEnter({ tag, node }: Overlap): void {
    if (this.GameOver) return;
    if (tag === DANGER) {
      this.GameOver = true;
      this.Stage?.hurt(node);
    } else if (tag === PREY) {
      const prey = node.get(RotateTarget);
      if (!prey) return;
      this.GameOver = true;
      if (prey.getValue() > this.ValueCurr) this.Stage?.escape(prey);
      else this.Stage?.snatch(prey);
    }
  }
}
