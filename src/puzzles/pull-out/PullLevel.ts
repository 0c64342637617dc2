import { LevelBase } from '../../shell/levels';
import { clamp, length, type Node, type Point, stage } from '../../stage';
import { Body } from '../../stage/physics';

/** What falls deeper below the screen's middle is gone for good. */
const DEEPEST = -2500;
/** Px/s that nobody sees. */
const CREEPING = 14;

/** Whether a place, seen from the screen's middle, is beyond its edges. */
export const isOut = ({ x, y }: Point): boolean =>
  Math.abs(x) > stage.width / 2 || Math.abs(y) > stage.height / 2;

/** Base of the levels in which fingers pull things that have a body. */
export abstract class PullLevel<Given extends object = object> extends LevelBase<Given> {
  private wasHeld = false;
  /** A finger has moved something. */
  private isTouched = false;
  private fingers = 0;
  private restedFor = 0;
  /** Seconds of rest after which nothing more will happen by itself. */
  protected patience = 2.5;

  /** Where fingers pull. */
  protected hearFingers(area: Node): void {
    const start = () => {
      this.wasHeld = true;
      this.fingers++;
    };
    const lift = () => {
      this.fingers--;
    };
    area.onTouch({ start, lift }, this);
  }

  /** Without another pull nothing will happen, once all is at rest. */
  protected get isWaiting(): boolean {
    return true;
  }

  override update(seconds: number): void {
    if (this.verdict) return;
    const bodies = this.node.getAllBelow(Body);
    for (const { node } of bodies) if (node.worldPosition.y < DEEPEST) node.destroy();
    const isCalm = bodies.every(
      ({ node, velocity }) => length(velocity) < CREEPING || isOut(node.worldPosition),
    );
    this.isTouched ||= this.wasHeld && !isCalm;
    const rests = this.fingers === 0 && isCalm;
    // Something on a rope twitches now and then; that is no news.
    const restedFor = this.restedFor + (rests ? seconds : -10 * seconds);
    this.restedFor = clamp(restedFor, 0, this.patience + 0.1);
    this.isStuck = this.isTouched && this.isWaiting && this.restedFor > this.patience;
  }
}
