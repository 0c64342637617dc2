import { GAME_EVENT } from '../../framework/events';
import {
  Component,
  length,
  type Node,
  type Overlap,
  type OverlapListener,
  stage,
} from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';
import { DEADLY, GOAL } from '../bodies';

const COMPACT = 240;

/** What to mark when something hurts him; of what is long only the place counts, which is his own. */
export function culpritOf(man: Node, other: Node): Node {
  const { width, height } = other.worldBoxWithChildren;
  return width > 0 && Math.max(width, height) < COMPACT ? other : man;
}

/** Tells the level when the one to protect is hurt or has arrived. */
export class DrawMan
  extends Component<{
    /** What hits him faster than this (px/s) hurts. */
    speed?: number;
    /** The same for what turns counter-clockwise, in degrees/s. */
    angleVel?: number;
  }>
  implements OverlapListener, ContactListener
{
  /** What has hurt him. */
  hurtBy?: Node;
  /** It has fallen on him, and nothing has driven it there. */
  isFromAbove = false;

  onOverlapEnter({ tag, node }: Overlap): void {
    if (tag === DEADLY) this.blame(node);
    if (tag === GOAL) stage.bus.emit(GAME_EVENT.DRAWLINE_WIN);
  }

  onContactBegin({ other, otherVelocity, otherAngularVelocity }: Contact): void {
    const { speed = 50, angleVel = 1 } = this.given;
    if (length(otherVelocity) <= speed && otherAngularVelocity <= angleVel) return;
    this.isFromAbove = -otherVelocity.y > Math.abs(otherVelocity.x);
    this.blame(other.node);
  }

  private blame(other: Node): void {
    this.hurtBy = other;
    stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, culpritOf(this.node, other));
  }
}
